using SableFen.Engine;
using SkiaSharp;

namespace SableFen.Art.Interface;

/// <summary>Every colour of the interface. Screens never write a colour of their own.</summary>
public static class Palette
{
    // Grounds, from the deepest to the nearest.
    public static readonly SKColor Ink = SKColor.Parse("0A0E0C");
    public static readonly SKColor Night = SKColor.Parse("121815");
    public static readonly SKColor Plate = SKColor.Parse("1B2420");
    public static readonly SKColor Raised = SKColor.Parse("2B3731");
    public static readonly SKColor Edge = SKColor.Parse("4C5C53");

    // Text, from the most to the least important.
    public static readonly SKColor Bone = SKColor.Parse("EBE4D1");
    public static readonly SKColor Ash = SKColor.Parse("A7B1A3");
    public static readonly SKColor Faint = SKColor.Parse("74817A");

    // The one warm colour: what the player can do or gain now.
    public static readonly SKColor Signal = SKColor.Parse("F0A63A");
    public static readonly SKColor SignalDeep = SKColor.Parse("A9671A");

    // The one danger colour: what hurts, is locked out or is about to end.
    public static readonly SKColor Danger = SKColor.Parse("E24B30");
    public static readonly SKColor DangerDeep = SKColor.Parse("7E2417");

    // Quiet: passed, owned, safe. Never used for a button.
    public static readonly SKColor Sea = SKColor.Parse("7FB5A6");
}

/// <summary>The type scale: eight styles serve every screen.</summary>
public static class TypeScale
{
    public static readonly TextStyle Headline = new(FontWeight.Bold, 34, 0.02f, Capitals: true);
    public static readonly TextStyle Heading = new(FontWeight.Bold, 21, 0.03f, Capitals: true);
    public static readonly TextStyle Button = new(FontWeight.Bold, 16, 0.06f, Capitals: true);
    public static readonly TextStyle Strong = new(FontWeight.SemiBold, 14.5f);
    public static readonly TextStyle Body = new(FontWeight.Medium, 14, LineHeight: 1.45f);
    public static readonly TextStyle Caption = new(FontWeight.SemiBold, 11, 0.09f, Capitals: true);
    public static readonly TextStyle Figure = new(FontWeight.Bold, 17, TabularDigits: true);
    public static readonly TextStyle BigFigure = new(FontWeight.Bold, 44, -0.01f, TabularDigits: true);
}

/// <summary>Distances in interface units. The screen is always 600 units high.</summary>
public static class Metrics
{
    public const float Hair = 4;
    public const float Small = 8;
    public const float Gap = 12;
    public const float Inset = 18;
    public const float Margin = 24;

    /// <summary>Nothing that can be pressed is smaller than this, so that a finger finds it.</summary>
    public const float TouchSize = 44;

    /// <summary>Every plate has one cut corner, at the lower right.</summary>
    public const float PanelCut = 12;
    public const float ButtonCut = 8;

    public const float IconSmall = 26;
    public const float IconMedium = 40;
    public const float IconLarge = 72;
}

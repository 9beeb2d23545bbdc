using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Fx;
using SableFen.Game.PlayerData;
using SableFen.Game.Ui;

namespace SableFen.Game.Campaign;

/// <summary>A point on the chart: a symbol to press, with a caption below. A press calls a method of the map by name.</summary>
public sealed class ControlPointMap2D : Component
{
    public const string Path = "Prefab/UI/BigMap/PointOnMap";

    private const int TextShop = 7,
        SoundOfBattle = 81,
        SoundOfOthers = 82;
    private const float CaptionHeight = 18f,
        WidestCaption = 132f;

    /// <summary>The method that a press calls on <see cref="scriptToInvoke"/>, with <see cref="idMark"/>. It also chooses the countdown.</summary>
    public string funcName = "";
    public int idMark;
    public MissionType missiontype;
    public Component? scriptToInvoke;

    private OncePerSecond countdown;
    private Button button = null!;
    private Sprite pic = null!;
    private Fill strip = null!;
    private Label caption = null!,
        text = null!;

    private static VSystem Game => VSystem.instance;

    /// <param name="isOpen">A point that is still locked looks so, but can be pressed: its panel tells when it opens.</param>
    public void Show(string symbol, string name, bool isOpen)
    {
        button.Style = isOpen ? Kit.CardChosen : Kit.Card;
        pic.SpriteName = Symbols.SpriteName(isOpen ? symbol : "lock");
        pic.Color = isOpen ? Palette.Signal : Palette.Faint;
        caption.Text = name;
        caption.Color = isOpen ? Palette.Bone : Palette.Ash;
        FitStrip();
    }

    /// <summary>Is told the row of a point that comes from a table. Those are not shown, and stay as the template made them.</summary>
    public void SetUp(string iconName, string funcName, int idMark, Component scriptToInvoke, MissionType type) { }

    /// <summary>The line below the caption.</summary>
    public void SetText(string _text, Color _color)
    {
        text.Color = _color;
        if (text.Text != _text)
        {
            text.Text = _text;
            FitStrip();
        }
    }

    public void OnPointClick()
    {
        bool isBattle = funcName.Contains("Battle", StringComparison.Ordinal);
        if (isBattle && ControlMap2D.MayClick) // A launched battle keeps its type.
        {
            Game.missiontype = missiontype;
        }

        scriptToInvoke?.Object.Send(funcName, idMark);
        SoundManager.instance.PlayAudio2D(VUtil.GetPathEffByID((EffectID)(isBattle ? SoundOfBattle : SoundOfOthers)));
    }

    protected override void Created()
    {
        button = Object.Add<Button>();
        button.Style = Kit.Card;
        button.Sound = "";
        button.Clicked += OnPointClick;
        Area room = Object.Room();
        Area below = room.BottomPart(CaptionHeight).Move(0f, -CaptionHeight - 2f).Centre(WidestCaption, CaptionHeight);
        pic = Object.AddSymbol("Pic", "target", room.Centre(28f, 28f));
        strip = Object.AddFill("Strip", below, Palette.Ink, 0.8f);
        caption = Object.AddLabel("Caption", "", TypeScale.Caption, below, align: TextAlign.Centre);
        text = Object.AddLabel("Text", "", TypeScale.Caption, below.Move(0f, 3f - CaptionHeight), align: TextAlign.Centre);
        Object.Add<ControlMap2DScanner>();
    }

    protected override void Step()
    {
        switch (funcName)
        {
            case "Shop":
                CountDownSale();
                break;
            case "Battle" when missiontype == MissionType.Trial:
                ShowTimeLeft(GameDay.LeftOfToday);
                break;
            case "NoReloadTrial":
                CountDownBoost();
                break;
        }
    }

    [Template(Path)]
    private static SceneObject Build()
    {
        var point = new SceneObject("PointOnMap");
        point.Add<Sprite>(plate => plate.Rect = new Area(0f, 0f, Metrics.TouchSize, Metrics.TouchSize));
        point.Add<ControlPointMap2D>();
        return point;
    }

    private void ShowTimeLeft(TimeSpan left)
    {
        if (countdown.IsDue(left.Ticks))
        {
            SetText(VUtil.TimeToStringFull(left.Ticks), Palette.Signal);
        }
    }

    private void FitStrip()
    {
        float width = MathF.Min(WidestCaption, MathF.Max(caption.TextWidth, text.TextWidth)) + Metrics.Gap;
        Area top = caption.Rect.Centre(width, CaptionHeight);
        strip.Rect = text.Text == "" ? top : top.WithoutBottom(3f - CaptionHeight);
    }

    private void CountDownSale()
    {
        if (Game.IsGunSale(Game.idGunSale))
        {
            SetText(VUtil.TimeToString(Game.GunSaleWait.Left.Ticks), Palette.Sea);
            return;
        }

        SetText(VUtil.GetString(TextShop), Palette.Signal);
    }

    private void CountDownBoost()
    {
        TimeSpan left = Game.userData.TrialLeftOf(BoostItems.NeverReload) ?? TimeSpan.Zero;
        if (left > TimeSpan.Zero)
        {
            ShowTimeLeft(left);
            return;
        }

        Game.EndBoostItemTrial(BoostItems.NeverReload, "Time is up");
        Object.Active = false;
    }
}

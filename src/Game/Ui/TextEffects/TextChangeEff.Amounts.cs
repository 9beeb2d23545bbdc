using System.Numerics;
using SableFen.Engine;

namespace SableFen.Game.Ui;

/// <summary>The feed: what to show next. The profile writes it before it raises a change event.</summary>
public sealed partial class TextChangeEff
{
    private static readonly RunSlot<Amounts> amounts = new(() => new Amounts());

    /// <summary>The next text rises from <see cref="posShow"/>, a point of the world, instead of the centre.</summary>
    public static ref bool isShowAtPos => ref amounts.Value.IsAtPosition;
    public static ref Vector3 posShow => ref amounts.Value.Position;
    public static ref int gamemoney => ref amounts.Value.GameMoney;
    public static ref int paymoney => ref amounts.Value.PayMoney;
    public static ref int pvpmedal => ref amounts.Value.PvPMedal;
    public static ref int tokenamount => ref amounts.Value.Tokens;
    public static ref int skinpartamount => ref amounts.Value.SkinParts;
    public static ref int gunid => ref amounts.Value.Gun;
    public static ref int skinid => ref amounts.Value.Skin;
    public static ref int boostId => ref amounts.Value.Boost;
    public static ref int boostAmount => ref amounts.Value.Boosts;

    private sealed class Amounts
    {
        public bool IsAtPosition;
        public Vector3 Position;
        public int GameMoney,
            PayMoney,
            PvPMedal,
            Tokens,
            SkinParts,
            Gun,
            Skin,
            Boost,
            Boosts;
    }
}

/*
 * Turns changes of the player's balances into texts that appear one at a time. Started listens to
 * the change events of VSystem; each event makes Take move the amount from the shared feed into a
 * queue, and Step shows the queue's next entry through ShowEff. The feed must therefore be filled
 * before the event is raised. ShowEff picks the form by game state: a pooled rising text, or the
 * number banner during the action phase.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Marks;
using SableFen.Game.Core;
using SableFen.Game.Fx;

namespace SableFen.Game.Ui;

/// <summary>
/// Tells each change of a balance as a <see cref="RisingText"/>, one after the other; in a battle, cash and gold as its
/// number banner.
/// </summary>
public sealed partial class TextChangeEff : Component
{
    // Kinds of icon. Boosts, aid kits and grenades come with their own numbers.
    public const int Gold = 1;
    public const int Cash = 2;
    public const int Medals = 4;
    public const int Tokens = 3000;
    public const int SkinParts = 4000;

    public const float DELAY_PER_EFF = 0.5f;

    private readonly Queue<TextChangeEffInfo> listEff = new();
    /// <summary>
    /// Seconds left until the next text may show.
    /// </summary>
    private float delayCounter;
    /// <summary>
    /// The queue rests until the frame number is past this one.
    /// </summary>
    private int timeDelayUpdate;

    /// <summary>Where texts start unless their cause has a place.</summary>
    public SceneObject goCen { get; set; } = null!;

    /// <summary>
    /// A direct call skips the queue and its spacing. During the action phase kinds other than gold
    /// and cash show nothing, and info and the position go unused.
    /// </summary>
    public void ShowEff(int value, string info, int typeIcon, bool isShowAtPos, Vector3 posShow)
    {
        if (VSystem.instance.gameCurState != GameState.GAME_STATE_ACTION_PHRASE)
        {
            EffectPoolManager
                .instance.SpawnEff(RisingText.Path)
                ?.Get<RisingText>()
                ?.ShowOneEff(info, typeIcon, goCen.Position, 1, isShowAtPos, posShow);
        }
        else if (typeIcon is Gold or Cash)
        {
            ePopup kind =
                typeIcon == Gold
                    ? (value < 0 ? ePopup.SubGold : ePopup.AddGold)
                    : (value < 0 ? ePopup.SubMoney : ePopup.AddMoney);
            GuiManager.instance.shotPopupController.shotPopup?.parNumControler.Play((int)kind, value);
        }
    }

    /// <summary>Something else tells what has changed.</summary>
    public void Clear() => listEff.Clear();

    protected override void Started()
    {
        // Without a VSystem at this moment no listener is added, and the queue stays empty.
        if (VSystem.instance is not { } game)
        {
            return;
        }

        EffectPoolManager.instance.InitOneTime(RisingText.Path, 5);
        // The feed is read when the event comes, not here. For boosts that includes boostId, which
        // must be set by then.
        ListenForLife(game, nameof(game.GamemoneyChange), () => Take(ref gamemoney, Cash));
        ListenForLife(game, nameof(game.PaymoneyChange), () => Take(ref paymoney, Gold));
        ListenForLife(game, nameof(game.PvPMedalChange), () => Take(ref pvpmedal, Medals));
        ListenForLife(game, nameof(game.LazyEventTokensChange), () => Take(ref tokenamount, Tokens));
        ListenForLife(game, nameof(game.SkinPartChange), () => Take(ref skinpartamount, SkinParts));
        ListenForLife(game, nameof(game.BoostItemChange), () => Take(ref boostAmount, boostId));
    }

    protected override void Step()
    {
        // The frame that uses up the delay shows nothing yet; the next text comes in a later
        // frame.
        if (delayCounter > 0f)
        {
            delayCounter -= Clock.Delta;
        }
        else if (Clock.Frame > timeDelayUpdate && listEff.TryDequeue(out TextChangeEffInfo next))
        {
            ShowEff(next.value, next.info, next.pricetype, next.isShowAtPos, next.posShow);
            delayCounter = DELAY_PER_EFF;
        }
    }

    /// <summary>
    /// Takes the amount by reference to set it back to 0, so a repeated event without a new amount
    /// adds no second text.
    /// </summary>
    private void Take(ref int amount, int kind)
    {
        if (amount == 0)
        {
            return;
        }

        // An amount of 3 gives "3x " before a gun's name and a "+" before any other number; a
        // negative one gets no prefix here.
        string text =
            kind == SkinParts
                ? (amount > 0 ? $"{amount}x " : "") + VUtil.GetGunName(gunid, skinid)
                : (amount > 0 ? "+" : "") + VUtil.GetStringFormatNum(amount);
        listEff.Enqueue(new TextChangeEffInfo(text, amount, kind, isShowAtPos, posShow));
        // A change in frame 100 sets 101, so the first text shows in frame 102 at the earliest.
        timeDelayUpdate = Clock.Frame + 1; // A burst of changes is held back until it ends.
        // A place counts for one text; the next starts at the centre unless the feed names a place
        // again.
        isShowAtPos = false;
        amount = 0;
    }

    /// <summary>
    /// Holds copies, so later writes to the feed do not alter a waiting text.
    /// </summary>
    private readonly record struct TextChangeEffInfo(string info, int value, int pricetype, bool isShowAtPos, Vector3 posShow);
}

/*
 * Draws one main quest as a card and plays the show when it is handed in. RefreshInfo loads a
 * quest by id and sets the widgets from its record and progress. CheckMyQuest settles a finished
 * quest with the quest manager, then starts ShowHandIn, which flies the skull, slides the card
 * out, loads the next quest and slides it in. RunningEffect links these: while it is true no
 * second hand-in can start and the claim button stays hidden. Build makes the widgets, so it has
 * to run before the rest.
 */
using System.Numerics;
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Fx;
using SableFen.Game.PlayerData;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Progression.Quests;

/// <summary>A main quest. Once finished it pays, its skull flies to the rank's bar, and the next quest slides in.</summary>
public sealed class GuiQuestItem : Component
{
    /// <summary>
    /// Seconds: each slide takes 0.3, and the finished card waits 1.5 before leaving after a claim,
    /// 0.3 after a skip.
    /// </summary>
    private const float outTime = 0.3f,
        outTimeDelay1 = 1.5f,
        outTimeDelay2 = 0.3f;
    /// <summary>
    /// The three growing steps in ShowHandIn last 2 + 1 + 1 of these, which equals the one-second
    /// rise; change both together.
    /// </summary>
    private const float StepTime = 0.25f;
    private const float OutOfSight = 1000f;

    private GuiQuestEvent parentHandler = null!;
    private Sprite groupOB1 = null!,
        skullSource = null!,
        skull = null!,
        skullEffect = null!,
        iconCheck = null!,
        spBoost = null!;
    private Label txtDesc = null!,
        txtPayMoney = null!,
        lbNumSkull = null!,
        lbNumBoost = null!;
    private Meter progressBar = null!;
    private Button tipGO = null!,
        btnSkip = null!,
        btnClaim = null!;

    /// <summary>
    /// Null until RefreshInfo finds a record for the id it is given.
    /// </summary>
    public QuestRecord? questRecord { get; private set; }

    public bool RunningEffect { get; private set; }

    private static VSystem Game => VSystem.instance;

    /// <summary>
    /// Looked up on each access, so the counters are those the quest manager holds now.
    /// </summary>
    private QuestData? Quest => questRecord == null ? null : Game.questManager.GetQuestData(questRecord.questId);

    public static GuiQuestItem Add(GuiQuestEvent screen, SceneObject parent, string name, Area place) =>
        parent.AddGroup(name, place).Object.Add<GuiQuestItem>(made => made.Build(screen));

    /// <summary>
    /// Without a record or progress for the id it returns early and leaves the widgets as they
    /// were.
    /// </summary>
    public void RefreshInfo(int questID)
    {
        questRecord = ConfigManager.instance.configQuest.GetQuest(questID);
        if (questRecord is not { } record || Quest is not { } quest)
        {
            return;
        }

        bool isFinished = quest.currCounter >= quest.counterObjective;
        groupOB1.SpriteName = isFinished ? "card.selected" : "card";
        // The cast avoids integer division: 3 of 4 gives 0.75, not 0.
        progressBar.Value = (float)quest.currCounter / quest.counterObjective;
        txtDesc.Text =
            $"{QuestText.Describe(record.descId, record.counter, record.idObjectName)} ({quest.currCounter}/{quest.counterObjective})";
        txtPayMoney.Text = VUtil.GetStringFormatNum(quest.rewardPaymentMoney);
        lbNumSkull.Text = $"×{record.skull}";
        // A boost id of 0 means the quest pays no boost, so icon and count hide together.
        spBoost.Object.Active = lbNumBoost.Object.Active = record.idBoost != 0;
        spBoost.SpriteName = record.idBoost != 0 ? Icons.SpriteName(record.iconBoost) : "";
        lbNumBoost.Text = $"{record.numBoost}";
        tipGO.Object.Active = QuestTip.Of(record) != null;
        btnSkip.Object.Active = !isFinished;
        btnClaim.Object.Active = isFinished && !RunningEffect;
        iconCheck.Object.Active = false;
    }

    /// <param name="wasSkipped">Who paid to skip does not wait for the show.</param>
    public void CheckMyQuest(bool wasSkipped = false)
    {
        // A Quest that is not null implies a record, which is why questRecord needs no check of
        // its own below.
        if (RunningEffect || Quest is not { } quest || quest.currCounter < quest.counterObjective)
        {
            return;
        }

        // The profile is settled at once; what follows only shows it.
        QuestRecord record = questRecord!;
        // Set before RefreshInfo, which would otherwise show the claim button again.
        RunningEffect = true;
        RefreshInfo(record.questId);
        // The next quest is only passed on here; the card keeps the old one until it is out of
        // sight.
        QuestRecord? next = Game.questManager.HandIn(record);
        StartRoutine(ShowHandIn(record.skull, next, wasSkipped ? outTimeDelay2 : outTimeDelay1));
    }

    public void OnBtnSkipClick()
    {
        if (Game.isMaxRank)
        {
            Inform(Say("You are at max rank. More rank coming soon."));
        }
        else if (Quest is { } quest && quest.currCounter < quest.counterObjective)
        {
            GuiManager.instance.Show(GuiManager.instance.guiSkipQuest, quest.questId);
        }
        else if (Quest != null)
        {
            Inform(Say("This object was finished."));
        }
    }

    /// <summary>
    /// Clears what a show cut short would leave behind: a RunningEffect stuck at true would make
    /// CheckMyQuest refuse later quests, and the card could stay off to the side.
    /// </summary>
    protected override void Disabled()
    {
        RunningEffect = skull.Object.Active = false;
        groupOB1.Object.LocalPosition = groupOB1.Object.LocalPosition with { X = 0f };
    }

    private static void Inform(string text) => VMessageBox.instance.Show(VMessageType.Information, Say("information"), text);

    /// <summary>
    /// Runs about 3.35 seconds after a claim (1.25 for the skull, 1.5 waiting, 0.6 for two slides)
    /// and 2.15 after a skip.
    /// </summary>
    private IEnumerator<Wait> ShowHandIn(int skulls, QuestRecord? next, float delay)
    {
        iconCheck.Object.Active = true;
        for (int i = 0; i < skulls; i++)
        {
            Vector3 check = GuiManager.instance._UIcamera.ToLocal(iconCheck.Object.Position);
            EffectPoolManager.instance.ShowHoldBullet(check, 14f, 0.5f, 0.2f * i);
        }

        SceneObject flier = skull.Object;
        // The same skull serves each show and ends enlarged at the bar, so place and scale are
        // reset first.
        flier.Position = skullSource.Object.Position;
        flier.LocalScale = Vector3.One;
        flier.Active = true;
        skullEffect.Object.Active = false;
        ValueTween rise = Own(ValueTween.Move(flier, Vector3.Zero, 1f));
        yield return Grow(2.5f, 2f * StepTime);
        skullEffect.Object.Active = true;
        yield return Grow(3.5f, StepTime);
        yield return Grow(2.5f, StepTime);
        skullEffect.Object.Active = false;
        // Ends the rise before the next move, so that two tweens do not pull the skull at once.
        rise.Complete();
        Own(ValueTween.Move(flier, Object.ToLocal(parentHandler.SkullTarget), StepTime));
        yield return Grow(1.5f, StepTime);
        flier.Active = false;
        // The bar is updated only now, when the skull has reached it.
        parentHandler.UpdateNumSkull();

        yield return Wait.Seconds(delay);
        yield return Slide(OutOfSight);
        // Swapped while the card is out of sight; with no next quest the current one is shown
        // again.
        RefreshInfo(next?.questId ?? questRecord!.questId);
        yield return Slide(0f);
        // Cleared before the parent is told, so that it finds the row idle.
        RunningEffect = false;
        parentHandler.QuestHandedIn();
    }

    /// <summary>
    /// Starts the tween and returns a wait of the same length, so yielding it holds the routine
    /// until the growth is done.
    /// </summary>
    private Wait Grow(float scale, float seconds)
    {
        Own(ValueTween.Scale(skull.Object, new Vector3(scale), seconds));
        return Wait.Seconds(seconds);
    }

    private Wait Slide(float x)
    {
        Own(ValueTween.Move(groupOB1.Object, groupOB1.Object.LocalPosition with { X = x }, outTime, Ease.InOutQuad));
        return Wait.Seconds(outTime);
    }

    private ValueTween Own(ValueTween tween)
    {
        tween.Owner = this;
        return tween;
    }

    private void Build(GuiQuestEvent screen)
    {
        parentHandler = screen;
        groupOB1 = Object.AddPlate("groupOB1", "card", Object.Room());
        // The card is a child of the row, so it can slide away while the skull, added to the row
        // itself, flies on its own.
        SceneObject card = groupOB1.Object;
        Area room = card.Room().Inset(Metrics.Inset, Metrics.Gap),
            line = room.BottomPart(Metrics.TouchSize),
            action = line.RightPart(130f);
        txtDesc = card.AddLabel("txtDesc", "", TypeScale.Strong, room.TopPart(30f));
        progressBar = card.AddMeter("progressBar", room.WithoutTop(38f).TopPart(8f), 0f, Palette.Sea);
        (skullSource, lbNumSkull) = AddReward("skull", line.LeftPart(70f));
        (_, txtPayMoney) = AddReward("cash", line.WithoutLeft(74f).LeftPart(104f));
        (spBoost, lbNumBoost) = AddReward("grenade", line.WithoutLeft(182f).LeftPart(64f));
        tipGO = card.AddButton("BtnTip", "?", line.WithoutRight(130f + Metrics.Small).RightPart(Metrics.TouchSize), () =>
            screen.ShowTip(questRecord!)
        );
        // Skip, claim and the check mark share one place: RefreshInfo shows at most one button,
        // and during a show the check stands there alone.
        btnSkip = card.AddButton("BtnSkip", Say("Skip"), action, OnBtnSkipClick);
        btnClaim = card.AddButton("BtnClaimQuest", Say("CLAIM"), action, () => CheckMyQuest(), ButtonKind.Primary);
        btnClaim.Object.Add<ContinueKey>();
        iconCheck = card.AddSymbol("iconCheck", "check", action.Centre(36f, 36f), Palette.Sea);
        skull = Object.AddIcon("groupOB2", "skull", Object.Room().Centre(30f, 30f));
        skullEffect = skull.Object.AddLight("skullEffect", "rays", skull.LocalRect.Centre(90f, 90f), Palette.Signal, 0.7f);
        skull.Object.Active = false;

        (Sprite, Label) AddReward(string item, Area place) =>
            (
                card.AddIcon($"{item}Icon", item, place.LeftPart(30f).Centre(30f, 30f)),
                card.AddLabel(item, "", TypeScale.Figure, place.WithoutLeft(34f))
            );
    }
}

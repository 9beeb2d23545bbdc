using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Events;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Arsenal.Gloves;

/// <summary>Tells what a pair of gloves does, and whether or for how long the player has it.</summary>
[Template("Prefab/UI/HandSkinInfo")]
public sealed class GuiHandSkinInfo : GameScreen
{
    private const int OwnedText = 100095,
        NotOwnedText = 100096;

    /// <summary>With no more whole seconds than these left, the time is red.</summary>
    private const long ShortTime = 3 * 24 * 60 * 60;

    private ItemGloveDetail view = null!;
    private Label txtDes2 = null!,
        txtTime = null!;
    private HandSkinRecord glove = null!;

    /// <summary>None when the battle pass's time is shown instead.</summary>
    private bool? isOwned;

    public override ScreenLayer Layer => ScreenLayer.Dialog;

    /// <summary>The live event's glove.</summary>
    /// <param name="isHandSkin">The player owns it.</param>
    public void Show(bool isHandSkin) =>
        Show(ConfigManager.instance.configHandSkin.GetConfigByName(VSystem.instance.EventStatics.eventGlove), isHandSkin);

    /// <summary>A glove with the time left in the battle pass. An id that the table lacks opens nothing.</summary>
    public void Show(int id) => Show(ConfigManager.instance.configHandSkin.GetIDSkinRecords(id), null);

    public void OnBtnOk() => Close();

    public override void Refresh()
    {
        view.SetData(glove);
        txtDes2.Text = isOwned is { } owned ? VUtil.GetString(owned ? OwnedText : NotOwnedText) : "";
        txtDes2.Color = isOwned == false ? Palette.Danger : Palette.Bone;
        ShowTime();
    }

    protected override void Build()
    {
        DialogFrame frame = AddFrame(Say("Gloves"), 640f, DialogFrame.Chrome + ItemGloveDetail.Height);
        view = ItemGloveDetail.Add(frame.Object, "Glove", frame.Body);
        Area note = frame.Foot.WithoutRight(frame.Foot.Width / 2f + Metrics.Gap);
        txtDes2 = frame.Object.AddText("txtDes2", "", note.Inset(0f, Metrics.Hair));
        txtTime = frame.Object.AddLabel("txtTime", "", TypeScale.Figure, note);
        frame.Object.AddButton("BtnOk", Say("OK"), frame.ButtonPlaces(1)[0], OnBtnOk, ButtonKind.Primary);
    }

    protected override void Step() => ShowTime();

    private void Show(HandSkinRecord? row, bool? owned)
    {
        if (row != null)
        {
            (glove, isOwned) = (row, owned);
            Open();
        }
    }

    private void ShowTime()
    {
        LiveEvent pass = VSystem.instance.lazyEventController.current;
        if (isOwned != null || !pass.IsAnnounced)
        {
            txtTime.Text = "";
            return;
        }

        long left = pass.TimeLeft.Ticks;
        txtTime.Color = left / TimeSpan.TicksPerSecond > ShortTime ? Palette.Sea : Palette.Danger;
        txtTime.Text = left < 0 ? Say("Ended") : VUtil.TimeToStringFull(left);
    }
}

/*
 * Takes a typed gift code, checks it locally and asks the game server about it. BtnOKClick turns
 * away empty, repeated, locked and used codes before Send puts up a waiting box and sends the
 * request. The answer arrives later in OnReply, which hands a good one to DoRewardsForGiftCode.
 * Meanwhile FixedStep takes the box down when time is up, without cancelling the request, so
 * OnReply must cope with late answers. The field waiting ties the box to one code.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Net;
using SableFen.Game.Ui;
using SableFen.Protocol;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Offers;

/// <summary>The player types a code, and the game server says what it is worth.</summary>
[Template("Prefab/UI/GiftCode")]
public sealed partial class GiftCodeEvent : GameScreen
{
    public const int MAX_ENTERING_GIFT_CODE = 5;
    public const float LOCK_GIFT_CODE_TIME = 1800f;

    private const float PatienceSeconds = 20f;
    private const int TextNoAnswer = 5171,
        TextUsedUp = 5090,
        TextInvalid = 5091,
        TextLocked = 5098,
        TextEmpty = 10199,
        TextRepeated = 10200;

    private TextInput inCode = null!;
    private Label noticeWarning = null!;

    /// <summary>The last code that the server has answered.</summary>
    private string lastInputCode = "";

    /// <summary>The code that the waiting box is up for, and the game time at which it is taken down.</summary>
    private (string Code, float TimeOut)? waiting;

    public override ScreenLayer Layer => ScreenLayer.Dialog;

    public override SubMapState MapState => SubMapState.MAP_STATE_GIFTCODE;

    private static VSystem Game => VSystem.instance;

    public void ShowMe() => Open();

    public void HideMe() => Close();

    public void BtnCancelClick() => Close();

    public void BtnOKClick()
    {
        if (VMessageBox.instance.isMessageBoxShowing)
        {
            return; // Enter still reaches the text field behind a box.
        }

        string code = inCode.Text;
        // Compares only with the last code that got a usable answer, so a code that timed out can
        // be sent again at once.
        if (code == "" || code == lastInputCode)
        {
            noticeWarning.Text = $"* {VUtil.GetString(code == "" ? TextEmpty : TextRepeated)}";
            return;
        }

        noticeWarning.Text = "";
        // Comes before the lock and the used-code check, so developer commands are bound by
        // neither.
        if (Game.isUseCheat && RunDeveloperCommand(code))
        {
            return;
        }

        if (LockedMinutes() is { } minutes)
        {
            Tell(TextLocked, minutes);
        }
        else if (Game.CheckUsedGiftCode(code))
        {
            Tell(TextUsedUp);
        }
        else
        {
            Send(code);
        }
    }

    protected override void Build()
    {
        DialogFrame frame = AddFrame(Say("Gift code"), 500f, 290f);
        SceneObject box = frame.Object;
        Area upper = frame.Body.TopPart(60f),
            lower = frame.Body.WithoutTop(68f);
        box.AddSymbol("Gift", "gift", upper.LeftPart(56f).Centre(44f, 44f), Palette.Signal);
        box.AddText(
            "Hint",
            Say("Type the code exactly as you got it. Capitals matter."),
            upper.WithoutLeft(68f).WithoutTop(Metrics.Small)
        );
        inCode = box.AddInput(nameof(inCode), lower.TopPart(Metrics.TouchSize), Say("Gift code"));
        noticeWarning = box.AddLabel(nameof(noticeWarning), "", TypeScale.Strong, lower.BottomPart(22f), Palette.Danger);
        Area[] places = frame.ButtonPlaces(2);
        box.AddButton("BtnCancelCode", Say("Cancel"), places[0], BtnCancelClick);
        box.AddButton("BtnRedeem", Say("OK"), places[1], BtnOKClick, ButtonKind.Primary);
    }

    public override void Refresh()
    {
        noticeWarning.Text = "";
        inCode.Focus();
    }

    protected override void FixedStep()
    {
        // With nothing awaited the right side is null, and a comparison with null is false.
        if (Clock.Time >= waiting?.TimeOut)
        {
            StopWaiting();
        }
    }

    protected override void Opening() => inCode.Text = "";

    protected override void Closed() => StopWaiting();

    private static void Tell(int text, params object[] values) => VSystem.Tell(string.Format(VUtil.GetString(text), values));

    /// <summary>None when the screen is not locked; a lock that has run out is lifted.</summary>
    private static int? LockedMinutes()
    {
        if (Game.enterGiftCodeFailed < MAX_ENTERING_GIFT_CODE)
        {
            return null;
        }

        if (Game.GiftCodeWait is { IsOver: false } wait)
        {
            // Cuts off the fraction: with 12 minutes 50 seconds left the player is told 12.
            return (int)wait.Left.TotalMinutes;
        }

        // The count alone decides whether the lock is looked at, so clearing it gives the player
        // five new tries.
        Game.enterGiftCodeFailed = 0;
        return null;
    }

    private void Send(string code)
    {
        // Noted before the request goes out, so that OnReply can match its code. If there is no
        // HttpClient nothing is sent, and the box goes after 20 seconds.
        waiting = (code, Clock.Time + PatienceSeconds);
        VSystem.ShowPleaseWait();
        var request = new FBEncode();
        request.addString(VKKeys.VK_PROTOCOL_KEY_REDEEM_CODE, code);
        request.addString(VKKeys.VK_PROTOCOL_KEY_PLATFORM, VUtil.CurrentPlatformToString());
        HttpClient.instance?.SendCmd(VKCmd.VK_CMD_CHECK_REDEEM_CODE, request.toByteArray(), (_, data) => OnReply(code, data));
    }

    private void StopWaiting()
    {
        // Hides the message box only if this screen is waiting; otherwise closing the screen could
        // take down a box that shows something else.
        if (waiting != null)
        {
            waiting = null;
            VMessageBox.instance.Hide();
        }
    }

    /// <summary>It may come after the time-out, when the field holds another code.</summary>
    private void OnReply(string code, byte[]? data)
    {
        // If code A timed out and B is now awaited, A's late answer must leave B's box up. The
        // answer itself is still handled below, and may still bring a reward.
        if (waiting?.Code == code)
        {
            StopWaiting();
        }

        FBDecode? reply = Reply.Decode(data);
        bool isValid = Reply.IsSuccess(reply);
        // A success must carry an amount and a refusal the success key. Anything else is no
        // answer, and lastInputCode is left alone so that the player can try again.
        if (reply?.containsKey(isValid ? VKKeys.VK_RESP_KEY_GIFTCODE_AMOUNT : VKKeys.VK_RESP_KEY_SUCCESS) != true)
        {
            // None came, or it was cut off, or somebody else has answered.
            noticeWarning.Text = $"* {VUtil.GetString(TextNoAnswer)}";
            return;
        }

        lastInputCode = code;
        if (!isValid)
        {
            Tell(TextInvalid);
        }
        else if (Game.CheckUsedGiftCode(code))
        {
            Tell(TextUsedUp); // It was sent again while the first answer was late.
        }
        else
        {
            DoRewardsForGiftCode(
                code,
                (GiftCodeType)reply.getInt(VKKeys.VK_RESP_KEY_GIFTCODE_TYPE, -1),
                reply.getInt(VKKeys.VK_RESP_KEY_GIFTCODE_AMOUNT, -1),
                reply.getString(VKKeys.VK_RESP_KEY_GIFTCODE_NAME, null)
            );
        }
    }
}

/*
 * Shows a download's progress in one of two ways. Callers either set a total and a running value
 * and call RequestShowLoading, after which Step turns them into a share, or write the share
 * directly with SetFValueOnly. ResetCurrent has to come between two downloads, as the old total
 * would otherwise stay.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Ui;

/// <summary>A small bar with a caption, for screens that wait for a download.</summary>
public sealed class VMiniLoading : Component
{
    public const float Height = 30f;

    private Meter foreground = null!;
    private Label des = null!;
    private float fValueTotal,
        fRunningValue;
    private bool isRequestShowLoading;

    public float Value => foreground.Value;

    public static VMiniLoading Add(SceneObject parent, string name, Area place) =>
        parent.AddGroup(name, place).Object.Add<VMiniLoading>(made => made.Build());

    /// <summary>The first total holds until <see cref="ResetCurrent"/>.</summary>
    public void SetValueTotal(float fv) => fValueTotal = fValueTotal == 0f ? fv : fValueTotal;

    public void SetRunningValue(float fv) => fRunningValue = fv;

    /// <summary>
    /// Lasts only while no request is being followed; otherwise the next Step overwrites it once a
    /// total is set.
    /// </summary>
    public void SetFValueOnly(float fv) => foreground.Value = fv;

    public void SetDes(string str) => des.Text = str;

    public void RequestShowLoading() => isRequestShowLoading = true;

    public void ResetCurrent()
    {
        isRequestShowLoading = false;
        fValueTotal = fRunningValue = foreground.Value = 0f;
    }

    protected override void Step()
    {
        // A request made before the total is known waits here, which also avoids dividing by zero.
        if (isRequestShowLoading && fValueTotal != 0f)
        {
            foreground.Value = fRunningValue / fValueTotal;
            // With a total of 200, a running value of 50 shows 0.25 and goes on; 200 shows 1 and
            // ends the request.
            isRequestShowLoading = fRunningValue < fValueTotal;
        }
    }

    private void Build()
    {
        Area room = Object.Room();
        des = Object.AddLabel("des", Say("DOWNLOADING"), TypeScale.Caption, room.TopPart(16f), align: TextAlign.Centre);
        foreground = Object.AddMeter("foreground", room.BottomPart(8f), 0f, Palette.Signal);
    }
}

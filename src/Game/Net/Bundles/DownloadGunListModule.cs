/*
 * Runs a list of gun downloads in sequence and tells how the whole run ended. StartDownload begins
 * the first gun; Update then checks the current one and, once it has finished, starts the next or
 * sets the final state. A failed gun does not stop the rest but turns the result into FAIL.
 */
namespace SableFen.Game.Net;

public enum DOWNLOAD_STATE
{
    NONE,
    DOWNLOADING,
    SUCCESS,
    FAIL,
}

/// <summary>Fetches several guns, one after the other. Its owner calls <see cref="Update"/> once a frame.</summary>
public sealed class DownloadGunListModule(IEnumerable<int> gunids)
{
    private readonly List<GunInfoDowloading> gunInfoDowloadings = [.. gunids.Select(id => new GunInfoDowloading(id))];
    private int curIndex = -1;

    public DOWNLOAD_STATE state { get; private set; }

    public int CountDownloadOK() => gunInfoDowloadings.Count(gun => gun.IsDownloadOK());

    public int CountFinished() => gunInfoDowloadings.Count(gun => gun.IsFinished());

    public void StartDownload()
    {
        state = DOWNLOAD_STATE.DOWNLOADING;
        curIndex = 0;
        gunInfoDowloadings.FirstOrDefault()?.StartDownload();
    }

    public void Update()
    {
        // An empty list gives null here, not false, so the first Update moves on and ends in
        // SUCCESS, as 0 equals 0.
        if (state != DOWNLOAD_STATE.DOWNLOADING || gunInfoDowloadings.ElementAtOrDefault(curIndex)?.IsFinished() == false)
        {
            return;
        }

        if (++curIndex < gunInfoDowloadings.Count)
        {
            gunInfoDowloadings[curIndex].StartDownload();
        }
        else
        {
            state = CountDownloadOK() == gunInfoDowloadings.Count ? DOWNLOAD_STATE.SUCCESS : DOWNLOAD_STATE.FAIL;
        }
    }
}

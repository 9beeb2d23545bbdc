/*
 * Takes the calls for captures, shared posts and social sign-in and does nothing with them, for
 * each operation has an empty body. Callers reach the one object through Instance, which a RunSlot
 * holds. None of the operations returns a value or calls back, so a caller cannot wait for an
 * outcome.
 */
using System.Diagnostics.CodeAnalysis;
using SableFen.Engine;

namespace SableFen.Game.Services;

/// <summary>The social-sharing service. It is switched off in this version: the game announces its moments, and nothing is captured.</summary>
[SuppressMessage("Performance", "CA1822", Justification = "The dormant operations are reached through the instance.")]
public sealed class GetSocialManager
{
    private static readonly RunSlot<GetSocialManager> slot = new(() => new GetSocialManager());

    public static GetSocialManager Instance => slot.Value;

    /// <summary>Empty, for nobody signs in.</summary>
    public CurrentUserInfo currentUserInfo { get; } = new();

    public void ReInit() { }

    public void TakeScreenCapture(int id, string name, float timeWait, bool takeNow) { }

    public void CaptureTriggerZombieDead(int countZBDeadAtOneShot, int countZBHeadShotAtOneShot, bool isLastShot) { }

    public void CaptureTriggerBoost(CaptureTrigger.BoostType type, int numZombieEff) { }

    public void TakeScreenshotAndShowReview() { }

    /// <summary>
    /// Nothing is resumed from here; the body is empty.
    /// </summary>
    public void DeleteScreenshotAndResume() { }

    public void PostScreenshotAndResume(string title) { }

    public void ShowActivities() { }

    public void ShowSmartInvites() { }

    public void CreateOrLoginSocialWithFacebook(string AccessToken) { }

    public sealed class CurrentUserInfo
    {
        /// <summary>
        /// Empty instead of null, so readers can use them without a check.
        /// </summary>
        public string guid = "",
            displayName = "",
            avatarUrl = "";

        public Dictionary<string, string> identities { get; } = [];
    }
}

/*
 * Keeps a person's id, name and picture address fixed from construction, while the picture itself
 * stays null until a loader sets it.
 */
using SableFen.Engine;

namespace SableFen.Game.Services;

/// <summary>Somebody on the social network.</summary>
public sealed class FBUserInfo(string id, string name, string avatarurl)
{
    public string fbId => id;

    public string fbName => name;

    public string fbAvatarUrl => avatarurl;

    public Texture? avatar { get; private set; }

    public bool avatarWasSeted() => avatar != null;

    public void setAvatar(Texture tx) => avatar = tx;
}

/*
 * A mode starts at CheckingStatus, and the server's season info turns it to Active or Comingsoon.
 */
namespace SableFen.Game.Seasons;

public enum SeasonStatus
{
    Offline,
    Active,
    Comingsoon,
    CheckingStatus,
    End,
}

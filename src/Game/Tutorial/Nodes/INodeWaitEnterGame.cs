namespace SableFen.Game.Tutorial;

/// <summary>Waits until whoever placed it says that the game is entered.</summary>
public sealed class INodeWaitEnterGame : INode
{
    public void IsEnterGameTrigger()
    {
        if (isActive)
        {
            End(false);
        }
    }
}

namespace SableFen.Game.Tutorial;

/// <summary>Runs a named action, or ends the story when a named check holds.</summary>
public sealed class INodeCallMessage : INode
{
    public string Message = "";

    protected override void Step()
    {
        if (isActive)
        {
            bool isEndStory = Message switch
            {
                nameof(CheckPassRequireWarningRestrictGun) => CheckPassRequireWarningRestrictGun(),
                nameof(CheckGunTrial) => CheckGunTrial(),
                _ => false,
            };
            End(isEndStory, Message);
        }
    }
}

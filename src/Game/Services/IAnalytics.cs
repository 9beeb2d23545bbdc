namespace SableFen.Game.Services;

/// <summary>The analytics provider.</summary>
public interface IAnalytics
{
    void Send(string eventName, params (string Name, object Value)[] details);
}

/// <summary>The null provider: nothing leaves this device.</summary>
public sealed class NoAnalytics : IAnalytics
{
    public void Send(string eventName, params (string Name, object Value)[] details) { }
}

namespace SableFen.Game.Services;

/// <summary>A service that takes analytics events.</summary>
public interface IAnalytics
{
    void Send(string eventName, params (string Name, object Value)[] details);
}

/// <summary>Drops every event.</summary>
public sealed class NoAnalytics : IAnalytics
{
    public void Send(string eventName, params (string Name, object Value)[] details) { }
}

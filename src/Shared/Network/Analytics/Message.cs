namespace Murvel.Shared.Network.Analytics;

/// <summary>One analytics event.</summary>
public sealed record Message(string EventName, Dictionary<string, string> EventValues);

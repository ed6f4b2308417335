namespace Murvel.Model.Story;

/// <summary>Where a change of score came from.</summary>
public sealed record BattlepassAnalyticsSource(string Source, string SubSource);

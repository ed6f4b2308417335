namespace Murvel.Model.Shop;

/// <summary>How the show of an ad ended.</summary>
public sealed record AdShowResult(string PlacementId, AdShowResultType Result, AdPlacementInfo? PlacementInfo = null);

public enum AdShowResultType
{
    Failed,
    Skipped,
    Finished,
}

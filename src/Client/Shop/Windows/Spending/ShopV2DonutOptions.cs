using Murvel.Model.Shop;

namespace Murvel.Client.Shop;

/// <summary>What a window may add to a request to spend. Texts that it leaves out come from the design data.</summary>
public sealed record ShopV2DonutOptions
{
    /// <summary>The pop-up to open again after a visit to the shop.</summary>
    public string? ModalDialogId { get; init; }

    public ShopV2DonutContextStash? Stash { get; init; }

    /// <summary>Several prices that are paid together, in place of one.</summary>
    public IReadOnlyList<DonutCoinDefinitionDescription>? MultiPrice { get; init; }

    /// <summary>The time that is bought.</summary>
    public double Seconds { get; init; }

    public string? LocalizedHeader { get; init; }

    public string? LocalizedText { get; init; }

    public bool SkipConfirmation { get; init; }

    /// <summary>Asked just before paying: what was to be bought may have come by itself while the player made up their mind.</summary>
    public Func<bool>? IsStillWanted { get; init; }

    /// <summary>Runs just before the player is sent to the shop.</summary>
    public Action? OnRedirectCallback { get; init; }

    public string? AnalyticsVia { get; init; }

    public string? AnalyticsSubVia { get; init; }

    public string? AnalyticsItem { get; init; }

    public string? AnalyticsSubItem { get; init; }

    public Dictionary<string, string>? AnalyticsAdditionalParams { get; init; }
}

/// <summary>Base of what a window needs to be as it was when the player comes back from the shop.</summary>
public abstract record ShopV2DonutContextStash;

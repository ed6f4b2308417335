using Murvel.Model.Shop;

namespace Murvel.Client.Interface;

/// <summary>A kind of name: where it comes from, what changing it costs, and where the new one goes.</summary>
public interface IRenameStrategy
{
    event Action? OnNameChanged;

    string CurrentName { get; }

    /// <summary>Whether the window tells how many free changes are left.</summary>
    bool ShowFreeRenameText { get; }

    int EstimatedFreeCount { get; }

    int CharacterLimit { get; }

    CoinDefinitionDescription? Cost { get; }

    string AnalyticsSource { get; }

    string AnalyticsSubSource { get; }

    /// <summary>A term in place of the window's own; the same for the two questions.</summary>
    string? RenameLabelOverride { get; }

    string? RenameConfirmFreeDescriptionOverride { get; }

    string? RenameConfirmPaidDescriptionOverride { get; }

    /// <summary>Changes are counted, and cost something after the free ones.</summary>
    bool IsPaidRename();

    bool IsFreeRenameLimitReached();

    void ChangeName(string newName);
}

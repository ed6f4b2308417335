namespace Murvel.Client.Home;

/// <summary>What the buttons under a recipe offer.</summary>
public sealed record CraftVerdict
{
    /// <summary>A ready text that says why it can't be made now; null if it can.</summary>
    public string? Refusal { get; init; }

    /// <summary>The refusal stands above the button, instead of being told only when that is tried.</summary>
    public bool IsWarning { get; init; }

    /// <summary>Says more about the warning.</summary>
    public string? TooltipTerm { get; init; }

    public bool HidesCraftButton { get; init; }

    /// <summary>The workbench's next tier would make it.</summary>
    public bool OffersUpgrade { get; init; }

    /// <summary>Of the button that leads to the workbench; null hides that.</summary>
    public string? SelectWorkbenchTerm { get; init; }

    public bool CanCraft => Refusal is null && !HidesCraftButton;
}

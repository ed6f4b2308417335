using Murvel.Model.Core;

namespace Murvel.Model.Home;

/// <summary>Picks the tip that the welcome-back window shows.</summary>
public sealed class AfkWizard(World world)
{
    private readonly List<AfkWizardTip> _tips = [.. world.References.AfkWizardTips.Values.Select(tip => new AfkWizardTip(tip, world))];
    private AfkWizardTip? _chosenTip;
    private AfkWizardTip? _cheatTip;

    public AfkWizardTip? ChosenTip => _cheatTip ?? _chosenTip;

    /// <summary>Forces a tip; no id ends that.</summary>
    public void SetCheatTip(string? tipId) =>
        _cheatTip = string.IsNullOrEmpty(tipId) ? null : _tips.Single(tip => tip.Description.Id == tipId);

    /// <summary>Draws one of the tips that apply to the base now or, if none does, a common one.</summary>
    public void PopulateTips()
    {
        var candidates = _tips.FindAll(tip => tip.IsActivated());
        if (candidates.Count == 0)
            candidates = _tips.FindAll(tip => tip.Description is { Activation: null, Category: AfkWizardTipCategory.Common });
        _chosenTip = candidates.MaxBy(_ => world.Randoms.EngineValue());
    }
}

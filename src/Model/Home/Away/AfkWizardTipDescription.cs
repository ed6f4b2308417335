using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Home;

/// <summary>How much a tip matters.</summary>
public enum AfkWizardTipCategory
{
    None,
    Alert,
    Hint,
    Common,
}

/// <summary>A piece of advice for the welcome-back window, and when it applies.</summary>
public sealed class AfkWizardTipDescription(string id, RawNode node, References references) : Description(id)
{
    public AfkWizardTipCategory Category { get; } = node.GetEnum<AfkWizardTipCategory>("category");

    public string Icon { get; } = node.GetAddress("icon");

    public string Description { get; } = node.GetTerm("description");

    public AfkWizardTipActivation? Activation { get; } = node.TryGetRule<AfkWizardTipActivation>("activation", references);
}

namespace Murvel.Model.Away;

/// <summary>A tip for this player's base.</summary>
public sealed class AfkWizardTip(AfkWizardTipDescription description, World world)
{
    public AfkWizardTipDescription Description => description;

    public bool IsActivated() => description.Activation?.IsActivated(world) == true;
}

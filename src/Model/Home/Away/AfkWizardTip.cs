/*
 * Binds a tip's description to one world; a tip without an activation never counts as activated.
 */
using Murvel.Model.Core;

namespace Murvel.Model.Home;

/// <summary>A tip for this player's base.</summary>
public sealed class AfkWizardTip(AfkWizardTipDescription description, World world)
{
    public AfkWizardTipDescription Description => description;

    public bool IsActivated() => description.Activation?.IsActivated(world) == true;
}

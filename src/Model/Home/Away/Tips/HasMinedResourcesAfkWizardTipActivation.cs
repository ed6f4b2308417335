/*
 * Tests the mined lines that AfkWelcomeBack holds, so it needs SetState first and gives false
 * after Clear.
 */
using Murvel.Model.Core;
using Murvel.Shared.Factories;

namespace Murvel.Model.Home;

/// <summary>The report lists something that was mined.</summary>
[TypeKey<AfkWizardTipActivation>("has_mined_resources")]
public sealed class HasMinedResourcesAfkWizardTipActivation : AfkWizardTipActivation
{
    public override bool IsActivated(World world) => world.Player.Afk.WelcomeBack.MinedItems.Count > 0;
}

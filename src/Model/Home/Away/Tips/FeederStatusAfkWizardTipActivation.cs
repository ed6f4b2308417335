/*
 * Applies a tip when the feeder's food percentage is at or below the configured value; without a
 * feeder the comparison with null is false, so it doesn't apply.
 */
using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Home;

/// <summary>The feeder is no fuller than a percentage.</summary>
[TypeKey<AfkWizardTipActivation>("feeder_status")]
public sealed class FeederStatusAfkWizardTipActivation(RawNode node) : AfkWizardTipActivation
{
    private readonly float _percentage = node.GetFloat("value");

    public override bool IsActivated(World world) =>
        world.Player.Pets.Pets.GetPetFeederWorkbenchIfExists()?.GetFoodPercentage() <= _percentage;
}

/*
 * Copies the building's health into outAmount; without a building it fails and outAmount keeps its
 * old value.
 */
using Murvel.Model.Home;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Stores a building's health.</summary>
public sealed class BrkGetBuildingHealth : BuildingAttempt
{
    public SharedDouble outAmount = new();

    protected override bool Try(BuildingModel model)
    {
        outAmount.Value = model.Health;
        return true;
    }
}

/*
 * Asks the location's builder for the next tier of the input building and returns what Store
 * reports about the outcome.
 */
using Murvel.Model.Home;

namespace Murvel.Client.Characters;

/// <summary>Replaces a building by its next tier at once.</summary>
public sealed class BrkBuildingUpgradeTier : BuildingAttempt
{
    public SharedBrkBuildingVariable storeResult = new();

    protected override void ClearResult() => storeResult.Unwrap = null;

    /// <summary>
    /// At the last tier the builder isn't called and null is stored.
    /// </summary>
    protected override bool Try(BuildingModel model) =>
        storeResult.Store(model.Description.NextTier is null ? null : Context.Location.BuilderWriter.UpgradeBuilding(model, true));
}

/*
 * Fills in the map icon of one recorded building: its place, its turn, its name term and the term
 * of the fuel that its modules burn. Setup does this in one call, after handing the clock and the
 * calculator to the base. A building id that the references don't know gives an empty name and no
 * fuel.
 */
using Murvel.Client.Core;
using Murvel.Model.Company;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Places;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Shared.Replay.Views;

namespace Murvel.Client.Company;

/// <summary>The icon of a building.</summary>
public sealed class ClanPvPReplayBuildingController : ClanPvPReplayObjectController
{
    [Authored] private Transform _rotator;

    /// <summary>Degrees, by the building's rotation index.</summary>
    [Authored] private int[] _rotations = [0, -90, -180, -270];

    /// <summary>A term.</summary>
    public string Name { get; private set; } = "";

    /// <summary>The term of what its modules burn, which is what its safe holds.</summary>
    public string? FuelStackNameId { get; private set; }

    public void Setup(GameManager manager, ClanPvPReplayPositionCalculator calculator, BuildingReplayView building)
    {
        Setup(manager.TsNow, calculator);
        var references = manager.References!;
        Name = references.Buildings.GetValueOrDefault(building.BuildingId)?.View.Name ?? "";
        FuelStackNameId = TryFindFuelStackForBuilding(references, building.BuildingId) is { } fuel ? references.InventoryStacks.GetValueOrDefault(fuel)?.GetName(0) : null;
        RectTransform.AnchoredPosition = calculator.GridToCanvas(new BuilderGridPosition(building.GridPosX, building.GridPosY));
        _rotator.LocalRotation = Angles.FromEuler(0, 0, GetRotationAngle(building.RotationIndex));
    }

    private static string? TryFindFuelStackForBuilding(References references, string buildingId)
    {
        if (references.Buildings.GetValueOrDefault(buildingId) is not ClanBuildingDescription building)
            return null;

        // A slot stands for the first module of its sub type that burns something. Slots without
        // such a module give null and are passed over, so the first slot with a fuel decides for
        // the whole building.
        return building.ModuleSlots.Values
            .Select(subType => references.BuildingModules.Values.FirstOrDefault(module => module.SubType == subType && module.ActiveBonus?.FuelStackId is { Length: > 0 }))
            .FirstOrDefault(module => module is not null)?.ActiveBonus?.FuelStackId;
    }

    /// <summary>
    /// With the four default angles, index 5 is held to the last, -270, and -1 to the first, 0. The
    /// empty array is tested first because Math.Clamp throws when its upper bound, here -1, is
    /// below the lower.
    /// </summary>
    private int GetRotationAngle(int index) => _rotations.Length == 0 ? 0 : _rotations[Math.Clamp(index, 0, _rotations.Length - 1)];
}

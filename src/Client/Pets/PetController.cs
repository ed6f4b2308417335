/*
 * Runs the player's pets in a location by passing its events on to the workers, the pocket and the
 * ability caster. On entry, levels are updated before workers and pocket pets are spawned. After
 * that there are two clocks: EngineBasedUpdate drives workers and ability charge, while a
 * metronome item updates the pets and the remote workbenches. GetSpawnPosNear also serves other
 * controllers, such as the one for the cursed nexus.
 */
using System.Numerics;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Model.Core;
using Murvel.Shared.Extensions;
using Murvel.Shared.Selection;

namespace Murvel.Client.Pets;

/// <summary>The player's pets in a scene: it drives their models, and has the pocket and the workers put them on the ground.</summary>
public sealed class PetController : BattleBehaviour, IBattlePart
{
    /// <summary>Metres; a pet right ahead would be in the way.</summary>
    private const float SideStep = 0.6f;

    private static readonly Vector3[] Directions =
    [
        Vector3.UnitZ, Vector3.UnitX, -Vector3.UnitX, -Vector3.UnitZ,
        Vector3.Normalize(new(1, 0, 1)), Vector3.Normalize(new(-1, 0, 1)),
        Vector3.Normalize(new(1, 0, -1)), Vector3.Normalize(new(-1, 0, -1)),
    ];

    /// <summary>
    /// Kept apart from the list that is shuffled, so that the fixed order of ahead, sides, back and
    /// then diagonals holds whatever the shuffle does.
    /// </summary>
    private readonly List<Vector3> _spawnDirections = [.. Directions];
    private readonly List<Vector3> _spawnDirectionsRand = [.. Directions];
    private readonly PetsMetronomeItem _petsMetronomeItem;
    private readonly PetWorkersController _petWorkersController;
    private readonly PetPocketController _petPocketController;

    public PetController(BattleController battle) : base(battle)
    {
        var pets = Player.Pets.Pets;
        Listen(pets, nameof(pets.PetLevelUp), HandlePetLevelUp);
        _petWorkersController = new PetWorkersController(battle);
        _petPocketController = new PetPocketController(battle);
        Abilities = new PetAbilityCaster(battle);
        _petsMetronomeItem = new PetsMetronomeItem(this);
        // Without an engine the item gets null, the same value that Dispose uses to detach it.
        _petsMetronomeItem.SetMetronome(Manager.Engine?.SlowMetronome);
    }

    public PetAbilityCaster Abilities { get; }

    public bool EndsBeforeCharacters => true;

    void IPart<BattleController>.OnPopulated() => OnLocationEnter();

    public void OnLocationEnter()
    {
        Player.Pets.Pets.UpdateAllPetsLevels();
        _petWorkersController.SpawnWorkers();
        _petPocketController.SpawnInitialCharacters();
    }

    public void EngineBasedUpdate(double dt)
    {
        _petWorkersController.Tick(dt);
        Abilities.Charge(dt);
    }

    public void LeaveLocation()
    {
        // Goes through all the player's pets, not just the one that is out, before workers and
        // pocket leave.
        foreach (var pet in Player.Pets.Pets.AllPets)
            pet.CharacterModel.Movement.Reset();
        _petWorkersController.LeaveLocation();
        _petPocketController.LeaveLocation();
    }

    public override void Dispose()
    {
        base.Dispose();
        _petsMetronomeItem.SetMetronome(null);
        _petWorkersController.Dispose();
        _petPocketController.Dispose();
    }

    /// <summary>A point near another to which the way is free; that point itself if there is none.</summary>
    /// <param name="rand">Any direction will do; otherwise ahead is tried first, then the sides.</param>
    /// <param name="initialRot">Euler angles in degrees.</param>
    public Vector3 GetSpawnPosNear(bool rand, Vector3 initialPos, Vector3 initialRot, float frontOffset = 2)
    {
        var rotation = Euler.ToRotation(initialRot);
        foreach (var direction in rand ? Manager.Stage.Random.Shuffle(_spawnDirectionsRand) : _spawnDirections)
        {
            var ahead = Vector3.Transform(direction, rotation);
            // From the origin with no rotation and an offset of 2, the first direction gives
            // (-0.6, 0, 2): two ahead and 0.6 to the side.
            var candidate = initialPos + (ahead * frontOffset) + (Vector3.Cross(ahead, Vector3.UnitY) * SideStep);
            // The way counts as free if the ray ends at the candidate itself, give or take a tiny
            // tolerance. Only X and Z are compared, so a difference in height doesn't rule a point
            // out.
            if (Manager.PathfindingManager.Raycast(initialPos, candidate).IsInRangeXZ(candidate, 1e-4f))
                return candidate;
        }

        return initialPos;
    }

    private void MetronomeUpdate(double dt)
    {
        Player.Pets.Update(dt);
        _petWorkersController.UpdateRemoteWorkbenches(dt);
    }

    private void HandlePetLevelUp()
    {
        Manager.SoundManager.PlaySound("sounds_character_level_up");
        Notify("ui_notify_pet_level_up".ToLocalized(), BattleUiNotifyHudType.Success);
    }

    /// <summary>
    /// Lets the metronome reach the private MetronomeUpdate without the controller being a
    /// metronome item itself.
    /// </summary>
    private sealed class PetsMetronomeItem(PetController petController) : MetronomeItem
    {
        public override void Tick(double period) => petController.MetronomeUpdate(period);
    }
}

/*
 * Turns two calls from outside into animator triggers, and lets the animation decide when the
 * effects appear. PlayHealingAnim stores the pets, and SpawnActivationVfx later reads that list to
 * send the arrows. All effects start at the token's own place and are spawned even out of the
 * camera's view.
 */
using System.Numerics;
using Murvel.Model.Pets;
using Murvel.Platform.Animation;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Client.Interface;

/// <summary>The token that heals murvels. The events of its animation fire the parts, and an arrow flies to each murvel nearby.</summary>
public sealed class MurHealingFxComponent : FxComponent
{
    /// <summary>Metres.</summary>
    private const float ArrowRange = 20;

    [Authored] private Animator _animator;
    [Authored] private FxObject _onSpawnVfxPrefab;
    [Authored] private FxObject _onActivatedVfxPrefab;
    [Authored] private FxObject _arrowVfxPrefab;
    [Authored] private FxObject _onDespawnVfxPrefab;

    /// <summary>Metres a second.</summary>
    [Authored] private float _arrowsSpeed = 8;

    private IReadOnlyList<PetModel> _healedPets = [];

    public void PlayHealingAnim(IReadOnlyList<PetModel> pets)
    {
        // Stored before the trigger, because the activation event reads the list.
        _healedPets = pets;
        _animator.SetTrigger("Success");
    }

    public void Terminate() => _animator.SetTrigger("Fail");

    public void SpawnStartVfx() => FxSpawner.Spawn(Here(_onSpawnVfxPrefab));

    public void SpawnFinishVfx() => FxSpawner.Spawn(Here(_onDespawnVfxPrefab));

    public void SpawnActivationVfx()
    {
        FxSpawner.Spawn(Here(_onActivatedVfxPrefab));
        // Whether a pet is in a pocket is checked when the event fires, not when the healing
        // began; one without a character controller gets no arrow.
        foreach (var pet in _healedPets.Where(static pet => !pet.InPocket))
        {
            if (BattleController?.TryGetCharacterController(pet.CharacterModel, out var body) == true)
                SendArrow(body.Transform.Position);
        }
    }

    /// <summary>None flies to a murvel that is far away or right here.</summary>
    public void SendArrow(Vector3 feet)
    {
        // The arrow aims a metre above the feet, while the range is measured to the feet. The time
        // follows from the distance to the aim, so at a speed of 8 an arrow needs 2 seconds for 16
        // metres.
        var aim = feet + Vector3.UnitY;
        var distance = Vector3.Distance(Transform.Position, aim);
        if (Vector3.Distance(Transform.Position, feet) <= ArrowRange && distance >= 1)
            FxSpawner.Spawn(Here(_arrowVfxPrefab) with { MoveToPosition = aim, MoveTime = distance / _arrowsSpeed });
    }

    private FxSpawnArgs Here(FxObject template) =>
        new() { Prefab = template, Position = Transform.Position, Rotation = Transform.Rotation, SpawnIfOutOfCamera = true };
}

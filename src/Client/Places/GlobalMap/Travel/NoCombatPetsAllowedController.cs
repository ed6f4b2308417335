/*
 * Warns when the player has a pet out that the location's requirement doesn't admit; Init must
 * come before Setup.
 */
using Murvel.Client.Core;
using Murvel.Model.Places;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <summary>Warns that the pet has to stay behind.</summary>
public sealed class NoCombatPetsAllowedController : ControllerBase
{
    [Authored] private SceneObject _root;

    private GameManager _manager = null!;

    public void Init(GameManager manager) => _manager = manager;

    public void Setup(GlobalMapLocationDescription description)
    {
        var pets = _manager.RunningPlayer.Pets.Pets;
        // Without a spawned pet there is no warning, whatever the location demands.
        _root.SetActive(pets.SpawnedPet is not null && !pets.CanTakePetToLocationByGlobalRequirement(description.Id));
    }
}

/*
 * Plays a random backpack sound at every few calls of TryPlayBackpackSound while the bag is full
 * enough. Whether it is gets worked out on demand and kept until the inventory changes.
 */
using Murvel.Model.Items;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;

namespace Murvel.Client.Characters;

/// <summary>Lets a well-filled backpack rattle.</summary>
public sealed class CharacterWalkEffects : CharacterComponent
{
    [Authored] private string[] _backpackSoundEffects = [];

    /// <summary>Steps from one rattle to the next.</summary>
    [Authored] private int _backPackSoundPeriod = 4;

    /// <summary>The share of all cells above which it rattles.</summary>
    [Authored] private float _backPackSoundFullness = 0.5f;

    private int _backpackSoundStepCounter;
    /// <summary>
    /// Null means that the bag must be counted again at the next step.
    /// </summary>
    private bool? _isFull;

    public override void Init(GameCharacterController character)
    {
        base.Init(character);
        // One known sound is enough to stay; with none the component destroys itself before it
        // listens to the inventory.
        if (!_backpackSoundEffects.Any(character.References.AudioViews.ContainsKey))
        {
            Stage.Log.Error("No backpack sound effects were not found. Component will be removed", this);
            Destroy();
            return;
        }

        Listen(Model.Inventories, nameof(IInventories.InventoryChanged), (IInventories _) => { _isFull = null; });
    }

    public void TryPlayBackpackSound()
    {
        var bag = Model.Inventories;
        _isFull ??= bag.InventoryParts.Count > 1 && bag.OccupiedCellsCount() > bag.Cells.Count() * _backPackSoundFullness;
        // The counter comes last, so steps with a light bag don't count. With a period of 4, three
        // steps return here and the fourth rattles.
        if (_isFull == false || _backpackSoundEffects.Length == 0 || ++_backpackSoundStepCounter < _backPackSoundPeriod)
            return;

        _backpackSoundStepCounter = 0;
        Character.PlaySound(_backpackSoundEffects[Stage.Random.Next(_backpackSoundEffects.Length)]);
    }
}

using System.Diagnostics.CodeAnalysis;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Items;

namespace Murvel.Model.Places;

/// <summary>A tool in use: its description, and the item that it wears out, unless it is bare hands.</summary>
public sealed class Tool(ToolDescription description, IInventoryStack? stack, World world)
{
    private readonly DurabilityInventoryStack? _item = stack as DurabilityInventoryStack;

    public Tool(ToolDescription description, World world)
        : this(description, null, world)
    {
    }

    public ToolDescription Description { get; } = description;
    public bool IsBroken => _item?.IsBroken == true;
    public InventoryStackRatingDescription? ToolRating => _item?.Rating;

    public bool TryGetBrokenStack([NotNullWhen(true)] out IInventoryStack? broken)
    {
        broken = IsBroken ? _item : null;
        return broken != null;
    }

    public bool TryGetToolDamage(out int damage)
    {
        damage = _item is { IsBroken: false } ? (int)_item.GetStat("damage") : 0;
        return damage > 0;
    }

    /// <summary>The seconds that this character needs to the hit, and after it.</summary>
    public (float Start, float Ending) GetTimes(CharacterModel character)
    {
        var speed = character.Stats.GatheringSpeedModifier.Amount * Description.SpeedModifier;
        return (Description.StartTime / speed, Description.EndingTime / speed);
    }

    /// <summary>Wears the item by its price times the modifier.</summary>
    public void Use(CharacterModel character, float modifier)
    {
        if (_item is null or { IsBroken: true, ShouldBeRemoved: false })
            return;

        _item.ChangeDurability(-(int)(Description.DurabilityPrice * modifier));
        if (!_item.IsBroken)
            return;

        world.WorldEventBus.SendDurabilityItemBroken(_item);
        if (!_item.ShouldBeRemoved)
            return;

        character.Inventories.RemoveStack(_item);
        character.Equip.RemoveStack(_item);
    }
}

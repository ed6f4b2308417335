using Murvel.Model.Core;
using Murvel.Model.Pets;

namespace Murvel.Model.Items;

/// <content>Resources, rewards, pieces and remedies.</content>
public sealed partial record ItemUse
{
    /// <summary>Seconds over which a pet's remedy heals.</summary>
    private const float PetRegenDuration = 10;

    /// <summary>Uses the item up for some of a resource, as far as the player has room for that.</summary>
    public void AddResource(World world)
    {
        var description = Describe<AddResourceInventoryItemBehaviourDescription>();
        var resource = world.Player.Resources[description.ResourceId];
        int room = resource is RecoveryResource limited ? Math.Max(0, (int)(limited.MaxAmount - limited.Amount)) : description.Amount;
        resource.Amount += Math.Min(description.Amount, room);
        Consume(world);
    }

    /// <summary>Uses the item up for its reward.</summary>
    public IRewardResult TakeReward(World world)
    {
        string reward = Item.UseBehaviour is MapRewardInventoryItemBehaviourDescription elsewhere
            ? elsewhere.RewardId
            : Describe<RewardInventoryItemBehaviourDescription>().RewardId;
        Consume(world);
        return world.References.Rewards[reward].Reward.Award(world.Player, world);
    }

    /// <summary>Uses a remedy on the companion.</summary>
    /// <returns>False without one.</returns>
    public bool HealCompanion(World world)
    {
        if (world.Player.Pets.Pets.SpawnedPet is not { } pet)
            return false;

        pet.CharacterModel.HealRegen((int)Stack.GetStat("pet_health_regen"), PetRegenDuration);
        Consume(world, subSource: pet.ProtoPetDescription.Id);
        return true;
    }

    /// <summary>Heals the pets in the pocket, or all of them at home if the item can do that.</summary>
    /// <returns>Them.</returns>
    public IReadOnlyList<PetModel> HealPets(bool isHome, World world)
    {
        var pets = isHome && Describe<HealingTokenItemInventoryItemBehaviourDescription>().HealAllAtHome
            ? world.Player.Pets.Pets.AllPets
            : world.Player.Pets.PetPocket.Pocket;
        foreach (var pet in pets)
            pet.CharacterModel.Stats.Health.FullHeal(notify: true);
        return pets;
    }

    /// <summary>Whether all pieces are there, on both sides of the open window.</summary>
    public bool HasPieces() => FindPieces() is not null;

    /// <summary>Puts the pieces together.</summary>
    /// <returns>False if some are missing.</returns>
    public bool JoinPieces(World world)
    {
        if (FindPieces() is not { } pieces)
            return false;

        var description = Describe<PieceInventoryItemBehaviourDescription>();
        var whole = world.References.InventoryStacks[description.ItemId].CreateStack(world);
        foreach (string stat in Stack.GetStats())
            whole.SetStat(stat, Stack.GetStat(stat));
        foreach (var (cell, stack, amount) in pieces)
        {
            world.Providers.Analytics.SendResourceSpend(stack.Id, description.ItemId, amount, "piece", "");
            Take(cell, stack, amount);
        }

        // An item that is one of the pieces has been paid with them.
        if (!description.Pieces.ContainsKey(Item.Id))
            Consume(world);
        Deliver(whole, world);
        return true;
    }

    /// <summary>How many to take from which cells; null when some are missing.</summary>
    private List<(IInventoryCell Cell, IInventoryStack Stack, int Amount)>? FindPieces()
    {
        var description = Describe<PieceInventoryItemBehaviourDescription>();
        var needed = new Dictionary<string, int>(description.Pieces);
        var found = new List<(IInventoryCell, IInventoryStack, int)>();
        foreach (var cell in SideInventories is { } side ? Inventories.Cells.Concat(side.Cells) : Inventories.Cells)
        {
            if (cell.Stack is not { } stack || needed.GetValueOrDefault(stack.Id) == 0)
                continue;
            if (description.Stat.Length > 0 && stack.GetStat(description.Stat) != Stack.GetStat(description.Stat))
                continue;

            int amount = Math.Min(needed[stack.Id], stack.GetAmount());
            needed[stack.Id] -= amount;
            found.Add((cell, stack, amount));
        }

        return needed.Values.All(static left => left == 0) ? found : null;
    }
}

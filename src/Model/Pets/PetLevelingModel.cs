using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Items;

namespace Murvel.Model.Pets;

/// <summary>The level caps of ranks, and what essences of experience would do for a pet.</summary>
public sealed class PetLevelingModel
{
    /// <summary>The stat of an essence that holds its experience.</summary>
    public const string BoosterStat = "pet_experience_booster";

    private readonly PetLevelsDescription _combatLevels;
    private readonly Dictionary<ElementDescription, ExperienceStackData> _experienceStacks = [];

    public PetLevelingModel(World world)
    {
        _combatLevels = world.References.PetLevels[PetLevelsDescription.Combat];
        foreach (var stack in world.References.InventoryStacks.Values)
        {
            if (stack is { IsPetExperienceShard: true, Element: { } element } && stack.Stats.TryGetValue(BoosterStat, out var stat))
                _experienceStacks.TryAdd(element, new ExperienceStackData(stack, (float)stat.Default));
        }
    }

    public InventoryStackDescription? GetExperienceStack(ElementDescription? element) => Find(element)?.Stack;

    public float GetExperienceStackExperienceAmount(ElementDescription? element) => Find(element)?.ExperienceAmount ?? 0;

    public int GetMaxLevelForCurrentRank(PetModel pet) => PetsModel.ClampLvl(pet.AvatarDescription, int.MaxValue, pet.Rank);

    /// <summary>The experience at which the highest level of its rank begins.</summary>
    public int GetMaxLevelExperienceForCurrentRank(PetModel pet) =>
        _combatLevels.GetExpLvl(pet.IsMaxCombatLevel, GetMaxLevelForCurrentRank(pet), 2);

    public bool CheckLevelCapReached(PetModel pet, double additionalExperience) =>
        GetExperienceToLevelCapacity(pet) <= additionalExperience;

    public double GetExperienceToLevelCapacity(PetModel pet) => GetMaxLevelExperienceForCurrentRank(pet) - pet.Exp;

    public int CalculateClampedLevelFromExperience(PetModel pet, double additionalExperience) =>
        PetsModel.ClampLvl(pet.AvatarDescription, _combatLevels.CalculateLevel(pet.Exp + additionalExperience), pet.Rank);

    /// <summary>The experience in all essences of its element that the inventories hold.</summary>
    public double CalculatePossibleStackChargeExperience(PetModel pet, StorageInventories inventories) =>
        Find(pet.AvatarDescription.Element) is { } essence ? inventories.StackAmount(essence.Stack.Id) * (
            double)essence.ExperienceAmount : 0;

    public bool CheckLevelUp(PetModel pet, StorageInventories inventories) =>
        !CheckLevelCapReached(pet, 0) && CalculatePossibleStackChargeExperience(pet, inventories) >= pet.GetExpView().Span;

    /// <summary>Turns essence of its element into experience.</summary>
    /// <returns>False, and none is taken, if too little is in store, or if the pet is wounded or can't grow: it would learn nothing.</returns>
    public bool GiveEssence(PetModel pet, int count, StorageInventories inventories)
    {
        if (count <= 0 || pet.IsWounded || CheckLevelCapReached(pet, 0) || Find(pet.AvatarDescription.Element) is not { } essence
            || inventories.StackAmount(essence.Stack.Id) < count)
            return false;

        pet.GainExperience((int)(count * essence.ExperienceAmount));
        inventories.RemoveStackAmount(essence.Stack.Id, count, allowPayFromInbox: false);
        return true;
    }

    private ExperienceStackData? Find(ElementDescription? element) => element is null ? null : _experienceStacks.GetValueOrDefault(element);

    private sealed record ExperienceStackData(InventoryStackDescription Stack, float ExperienceAmount);
}

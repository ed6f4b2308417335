using System.Diagnostics.CodeAnalysis;
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Model.Support;
using Murvel.Shared.Data;
using Murvel.Shared.Selection;
using MarsagliaXorshift128 = Murvel.Shared.Randomness.MarsagliaXorshift128;

namespace Murvel.Model.Pets;

/// <summary>
/// Decides what hatches. Each kind of egg draws from a saved, shuffled bag, so luck evens out and the next pet can be shown.
/// </summary>
public sealed class PetIncubatorModel(PetIncubatorData data, World world)
{
    private readonly Dictionary<PetEggDescription, KarmicDiceModel> _karmicDices = world.References.PetEggs.Values.ToDictionary(
        egg => egg,
        egg => new KarmicDiceModel(data.EggKarmicDices.GetValueOrDefault(egg.Id) ?? (data.EggKarmicDices[egg.Id] = new KarmicDiceData())));

    public event Action<IncubatorRewardContext>? EggOpened;

    /// <summary>The window has shown the hatched pet.</summary>
    public event Action<PetEggDescription>? OnPetAddedFromIncubatorDialog;

    public PetIncubatorDescription Description => world.References.PetIncubator;

    private MarsagliaXorshift128 PetRandom => world.Randoms.Randoms[world.References.PetsCommon.RandomId];
    private MarsagliaXorshift128 EggRandom => world.Randoms.Randoms[world.References.PetsCommon.EggRandomId];

    /// <summary>In the storages at home.</summary>
    public int GetEggsCount(string id) => world.GlobalMap.HomeBuilder?.StorageInventories.StackAmount(id) ?? 0;

    /// <summary>False, with nothing changed, when the vault is full or the stack is no egg. The caller takes the egg away.</summary>
    public bool OpenEgg(
        IInventoryStack? stack,
        string via,
        string analyticsPlace,
        [NotNullWhen(true)] out PetEggDescription? egg,
        AnalyticsMurvelGainedContext? analyticsContext)
    {
        var pets = world.Player.Pets.Pets;
        egg = pets.IsVaultFull || stack is null || stack.IsEmpty() ? null : stack.GetDescription().PetEggDescription;
        if (egg is null || EvaluateItem(egg, out int chance) is not { } item)
            return false;

        analyticsContext?.UpdateEggFields(egg, chance);
        var preset = ChoiceEggRewardPreset(item);
        var codexPet = world.Player.Codex.Pets.GetPetModel(preset.PetSkin);
        bool wasExplored = codexPet.CheckExplored();
        var source = world.References.BuiltinPetSources.FromIncubator;
        var pet = pets.CreatePetModelFromPetPreset(
            preset, via, analyticsPlace, fromShop: false, fromIncubator: true, source, context: analyticsContext);
        if (!data.OpenedPets.Contains(preset.Id))
            data.OpenedPets.Add(preset.Id);

        int dna = PetRandom.Next(item.DnaAmountMin, item.DnaAmountMax + 1);
        world.Player.Codex.Pets.AddDna(codexPet.PetDescription, dna);
        EggOpened?.Invoke(new IncubatorRewardContext(pet, egg, preset, codexPet.PetDescription, dna, wasExplored));
        return true;
    }

    /// <summary>Takes the next item out of the egg's bag.</summary>
    public PetEggRewardItem? EvaluateItem(PetEggDescription egg, out int chance)
    {
        var item = FetchRandoms(egg) is { } dice ? egg.Reward.Items[dice.TakeValue()] : null;
        chance = item is null ? 0 : egg.Reward.GetChancePercent(item);
        return item;
    }

    /// <summary>Draws by weight, without a bag.</summary>
    public PetEggRewardItem? EvaluateItemFromReward(PetEggRewardDescription reward, out int chance)
    {
        var item = reward.Items.Count > 0 ? EggRandom.Choice(reward.Items, candidate => candidate.Weight) : null;
        chance = item is null ? 0 : reward.GetChancePercent(item);
        return item;
    }

    /// <summary>What the next egg of this kind will give, shiny or not.</summary>
    public PetEggRewardItem? PeekRewardItem(PetEggDescription egg) =>
        FetchRandoms(egg) is { } dice ? egg.Reward.Items[dice.PeekValue()] : null;

    public PetPresetDescription ChoiceEggRewardPreset(PetEggRewardItem item) =>
        item.ShinyPetPreset is { } shiny && EggRandom.NextDouble() <= item.ShinyProbability ? shiny : item.PetPreset;

    /// <summary>The egg's bag, filled anew when it is empty or older than the design data; null when nothing can hatch.</summary>
    public KarmicDiceModel? FetchRandoms(PetEggDescription egg)
    {
        var items = egg.Reward.Items;
        var dice = _karmicDices[egg];
        dice.GetMinMaxValues(out int min, out int max);
        if (dice.IsEmpty() || min < 0 || max >= items.Count)
        {
            dice.Clear();
            items.ForEach(item => dice.AddValues(item.ItemIndex, item.WeightTableCount));
            dice.Shuffle(PetRandom);
        }

        return dice.IsEmpty() ? null : dice;
    }

    public bool IsPetOpened(PetEggRewardItem item) =>
        data.OpenedPets.Contains(item.PetPreset.Id) || (item.ShinyPetPreset is { } shiny && data.OpenedPets.Contains(shiny.Id));

    public void CallPetAddedFromIncubatorDialog(PetEggDescription egg) => OnPetAddedFromIncubatorDialog?.Invoke(egg);
}

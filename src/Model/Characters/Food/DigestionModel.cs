using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Shared.Data;

namespace Murvel.Model.Characters;

/// <summary>
/// A character's stomach: the foods in its slots raise stats while they digest, and empty slots lead to hunger and thirst.
/// </summary>
public sealed class DigestionModel
{
    private const string ModelCacheKey = "model";

    private readonly CharacterModel _character;
    private readonly CookingDescription _description;
    private readonly List<FoodSlotModel> _slots = [];
    private readonly List<FoodDebuffModel> _debuffs = [];
    private readonly Dictionary<string, FoodTemporaryBonusModel?> _appliers = [];
    private readonly Dictionary<string, List<FoodBonusAmount>> _bonusAmountsCaches = [];
    private readonly List<string> _lastAppliedBonuses = [];
    private bool _scheduledApply;

    /// <param name="data">Null for a character whose digestion is not saved.</param>
    /// <param name="character">Its stats must exist.</param>
    /// <param name="world">Gives the rules and the clock.</param>
    public DigestionModel(DigestionData? data, CharacterModel character, World world)
    {
        _character = character;
        _description = world.References.Cooking;
        var records = (data ?? new DigestionData()).FoodSlots;
        foreach (var (id, description) in _description.Slots)
        {
            if (!records.TryGetValue(id, out var record))
                records[id] = record = new FoodSlotData();
            AddSlot(new FoodSlotModel(record, description, character.Stats.WarmModifier, character.Stats.CoolModifier, world));
        }

        foreach (var description in _description.Debuffs.Values)
        {
            var debuff = new FoodDebuffModel(description, _slots);
            debuff.OnChanged += ScheduleApply;
            _debuffs.Add(debuff);
        }

        Hunger = _debuffs.Find(debuff => !debuff.Description.IsDrink);
        Thirst = _debuffs.Find(debuff => debuff.Description.IsDrink);

        // The health bonus is saved with the stat, and must go if the game was saved just after its food did.
        if (character.Stats.Health.TemporaryIncrementFromFood != 0)
            _lastAppliedBonuses.Add(HealthStatModel.StatId);
        ApplyBonuses();
    }

    public event Action? OnFoodChanged;
    public event Action? OnFadingStarted;

    public IReadOnlyList<FoodSlotModel> Slots => _slots;
    public IReadOnlyList<FoodDebuffModel> Debuffs => _debuffs;
    public FoodDebuffModel? Hunger { get; }
    public FoodDebuffModel? Thirst { get; }

    /// <summary>The factor of the active debuffs on healing received.</summary>
    public float HealModifier { get; private set; } = 1;

    /// <summary>The factor of the active debuffs on damage dealt.</summary>
    public float DamageModifier { get; private set; } = 1;

    public bool IsEmpty => _slots.TrueForAll(slot => slot.IsEmpty());
    public bool IsFull => _slots.TrueForAll(slot => !slot.IsEmpty());
    public bool IsHungry => _slots.TrueForAll(slot => slot.IsDrink || slot.IsEmpty());
    public bool IsThirsty => _slots.TrueForAll(slot => slot.IsFood || slot.IsEmpty());

    /// <summary>One second of digestion.</summary>
    public void Update()
    {
        foreach (var slot in _slots)
            slot.Update();
        foreach (var debuff in _debuffs)
            debuff.Update();
        if (_scheduledApply)
            ApplyBonuses();
    }

    public void SetLocation(float temperatureLevel) => _slots.ForEach(slot => slot.SetLocation(temperatureLevel));
    public void ResetLocation() => SetLocation(0);
    public void UpdateSlotsPeriodMod(float periodMod) => _slots.ForEach(slot => slot.UpdatePeriodMod(periodMod));

    public void SetLevel(int level)
    {
        foreach (var debuff in _debuffs)
            debuff.SetLevel(level);
        ApplyBonuses();
    }

    public void ClearAllBonuses()
    {
        foreach (var slot in _slots)
        {
            if (!slot.IsEmpty())
                slot.Reset();
        }
    }

    /// <summary>The slot that already digests this food, else an empty one, else the one with the least to lose.</summary>
    public FoodSlotModel? SelectSlotForFood(InventoryStackDescription? stack)
    {
        var candidates = _slots.FindAll(slot => Fits(stack, slot));
        return candidates.Find(slot => slot.CurrentStack == stack)
            ?? candidates.Find(slot => slot.IsEmpty())
            ?? candidates.MinBy(slot => (!slot.IsFading(), slot.GetRemainingTime()));
    }

    /// <summary>A food is never digested in two slots at once.</summary>
    public bool CanConsumeToSlot(InventoryStackDescription? stack, FoodSlotModel slot) =>
        Fits(stack, slot) && !_slots.Exists(other => other != slot && other.CurrentStack == stack);

    public void OnFoodConsumed(InventoryStackDescription stack, FoodSlotModel? slot = null)
    {
        slot ??= SelectSlotForFood(stack);
        if (slot != null && CanConsumeToSlot(stack, slot))
            slot.SetFood(stack);
    }

    /// <summary>Whether the new food would push out a better one, which the player should confirm.</summary>
    public bool IsSlotFoodBetter(InventoryStackDescription? stack, FoodSlotModel? slot) =>
        stack != null && slot?.CurrentStack is { } current && Fits(stack, slot)
        && (current.Tier, current.Rarity).CompareTo((stack.Tier, stack.Rarity)) > 0;

    /// <summary>The current bonuses by type. The list is reused by the next call with the same key.</summary>
    /// <param name="includingLast">Whether to list, with an amount of 0, the types that have run out since they were last applied.</param>
    /// <param name="cacheTableKey">Names the caller.</param>
    public List<FoodBonusAmount> GetCurrentBonusAmounts(bool includingLast, string cacheTableKey)
    {
        if (!_bonusAmountsCaches.TryGetValue(cacheTableKey, out var amounts))
            _bonusAmountsCaches[cacheTableKey] = amounts = [];
        amounts.Clear();
        foreach (var slot in _slots)
            AddBonuses(slot, amounts);

        for (var i = 0; includingLast && i < _lastAppliedBonuses.Count; i++)
            FindOrAdd(amounts, _lastAppliedBonuses[i]);
        return amounts;
    }

    public void ApplyBonuses()
    {
        _scheduledApply = false;
        var amounts = GetCurrentBonusAmounts(includingLast: true, ModelCacheKey);
        _lastAppliedBonuses.Clear();
        foreach (var bonus in amounts)
        {
            if (bonus.Amount > 0)
                _lastAppliedBonuses.Add(bonus.Id);
            if (!_appliers.TryGetValue(bonus.Id, out var applier))
                _appliers[bonus.Id] = applier = FoodTemporaryBonusModelFactory.Create(bonus.Id, _character);
            applier?.Apply(bonus.Amount);
        }

        (HealModifier, DamageModifier) = (1, 1);
        foreach (var debuff in _debuffs)
        {
            if (debuff is not { IsActive: true, ModifierDescription: { } modifier })
                continue;

            HealModifier *= modifier.HealModifier > 0 ? modifier.HealModifier : 1;
            DamageModifier *= modifier.DamageModifier > 0 ? modifier.DamageModifier : 1;
        }
    }

    private static bool Fits(InventoryStackDescription? stack, FoodSlotModel slot) =>
        stack?.AnyFoodTemporaryBonusDescription?.Tags.Contains(slot.Description.Tag) == true;

    private static int FindOrAdd(List<FoodBonusAmount> amounts, string type)
    {
        for (var i = 0; i < amounts.Count; i++)
        {
            if (amounts[i].Id == type)
                return i;
        }

        amounts.Add(new FoodBonusAmount(type));
        return amounts.Count - 1;
    }

    private void AddBonuses(FoodSlotModel slot, List<FoodBonusAmount> amounts)
    {
        var bonuses = slot.CurrentStack?.FoodTemporaryBonusDescriptions;
        var (remaining, fadeStart) = (slot.GetRemainingTime(), _description.FadeStartPoint);
        for (var i = 0; i < bonuses?.Count; i++)
        {
            var bonus = bonuses[i];
            var index = FindOrAdd(amounts, bonus.Type);
            var sum = amounts[index];
            amounts[index] = new FoodBonusAmount(
                sum.Id,
                sum.Amount + bonus.CalculateActualAmount(remaining, fadeStart, slot.PeriodMod),
                sum.BonusesCount + 1,
                sum.FadingBonusesCount + (bonus.IsFading(remaining, fadeStart, slot.PeriodMod) ? 1 : 0));
        }
    }

    private void AddSlot(FoodSlotModel slot)
    {
        _slots.Add(slot);
        slot.OnFadingChanged += ScheduleApply;
        slot.OnFadingStarted += () => OnFadingStarted?.Invoke();
        slot.OnFoodChanged += () =>
        {
            ScheduleApply();
            OnFoodChanged?.Invoke();
        };
    }

    private void ScheduleApply() => _scheduledApply = true;
}

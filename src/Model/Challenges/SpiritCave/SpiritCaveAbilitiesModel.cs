/*
 * Keeps one model for each ability in the references, backed by the run's saved data, and handles
 * the choices between rooms. Roll draws an offer by slot and weight or returns the one still open;
 * Learn closes it, raises a level and tells listeners. Spent points are the sum of all levels, and
 * comparing them with the room index shows whether a choice is due.
 */
using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Extensions;

namespace Murvel.Model.Challenges;

/// <summary>The abilities of a run: one choice at its start, and one after each room but the last.</summary>
public sealed class SpiritCaveAbilitiesModel
{
    private const string MainSlot = "main";

    private readonly OrderedDictionary<string, SpiritCaveAbilityModel> _abilities = [];
    private readonly SpiritCaveData _data;
    private readonly World _world;
    /// <summary>
    /// A sorted copy, so it has to be rebuilt whenever a level changes through Learn or Reset.
    /// </summary>
    private List<SpiritCaveAbilityModel> _learnedAbilities = [];

    public SpiritCaveAbilitiesModel(SpiritCaveData data, World world)
    {
        _data = data;
        _world = world;
        // Comes first, so that saved ids without a description are gone before models are built;
        // Roll would throw on looking one up.
        Validate();
        foreach ((string id, var description) in References.SpiritCaveAbilities)
        {
            // Keeps the saved level if there is one. The model gets this same data object, so what
            // it learns goes straight into the save data.
            data.Abilities.TryAdd(id, new SpiritCaveAbilityData());
            _abilities.Add(id, ModelFactoryManager.Build<SpiritCaveAbilityModel>(description.Type, data.Abilities[id], description, world));
        }

        // Has to follow the loop: the resolver looks up its abilities while it is being built, and
        // would keep null for those not yet added.
        AttackActionResolver = new SpiritCaveAttackActionResolver(this, world);
        Modifiers = new SpiritCaveModifiers(this, world);
        RecalculateLearnedAbilities();
    }

    public event Action<SpiritCaveAbilityModel>? OnAbilityLearned;
    public event Action? OnAbilitiesReset;

    public SpiritCaveAttackActionResolver AttackActionResolver { get; }
    public SpiritCaveModifiers Modifiers { get; }
    public References References => _world.References;
    public IReadOnlyList<SpiritCaveAbilityModel> Values => _abilities.Values;
    /// <summary>
    /// Every level costs one point. At room index 2 a choice is due until 3 points are spent: one
    /// for the start and two for the rooms passed.
    /// </summary>
    public int SpentPoints => Values.Sum(ability => ability.Level);

    /// <summary>A choice is due.</summary>
    public bool HasPoints =>
        _data.IsActive && SpentPoints <= _data.RoomIndex && _data.RoomIndex < References.SpiritCave.GetRoomsCount(_data.Division);

    /// <summary>
    /// Throws for an unknown id.
    /// </summary>
    public SpiritCaveAbilityModel Get(string id) => _abilities[id];

    /// <summary>The first of a kind.</summary>
    public T? Get<T>()
        where T : SpiritCaveAbilityModel =>
        Values.OfType<T>().FirstOrDefault();

    /// <summary>In the order in which they were learned.</summary>
    public IReadOnlyList<SpiritCaveAbilityModel> GetLearnedAbilities() => _learnedAbilities;

    /// <summary>
    /// The first choice uses the start slots, later ones those of the room that earned them: with 3
    /// points spent, the room at index 2. The start list is the description's own, so callers must
    /// not change it.
    /// </summary>
    public List<string> GetAbilitySlotsForCurrentRoll() => SpentPoints == 0
        ? References.SpiritCave.StartAbilitySlots
        :
        [
            .. Enumerable.Repeat(MainSlot, Modifiers.GetAdditionalAbilitySlots()),
            .. References.SpiritCave.GetRoom(SpentPoints - 1)?.AbilitySlots ?? [],
        ];

    /// <summary>
    /// A required ability that has no model counts as unmet, so the ability is not offered.
    /// </summary>
    public bool CheckAbilityAvailableToLearn(SpiritCaveAbilityDescription ability, List<string> slots) =>
        ability.RequiredAbilities.TrueForAll(id => _abilities.GetValueOrDefault(id) is { IsMaxLevel: true })
        && _abilities.GetValueOrDefault(ability.Id) is { IsMaxLevel: false }
        && slots.Contains(ability.Slot)
        && _data.Division >= ability.MinDivision
        && _data.RoomIndex >= ability.MinRoomNumber;

    /// <summary>The offer. It is saved until it is answered, so that starting again brings no better one.</summary>
    public List<SpiritCaveAbilityDescription> Roll()
    {
        if (_data.RolledAbilities.Count == 0 && HasPoints)
            DrawOffer();
        return _data.RolledAbilities.ConvertAll(id => _abilities[id].Description);
    }

    /// <summary>
    /// The offer is closed even if the id is unknown. The learned list is rebuilt before the event,
    /// so listeners already find the new ability in it.
    /// </summary>
    public void Learn(SpiritCaveAbilityDescription ability, double now)
    {
        _data.RolledAbilities.Clear();
        if (!_abilities.TryGetValue(ability.Id, out var model))
            return;

        model.Learn(now);
        RecalculateLearnedAbilities();
        OnAbilityLearned?.Invoke(model);
    }

    public void Reset()
    {
        foreach (var ability in Values)
            ability.Reset();
        _data.RolledAbilities.Clear();
        RecalculateLearnedAbilities();
        // Raised last, when levels, offer and learned list are all cleared.
        OnAbilitiesReset?.Invoke();
    }

    private void Validate()
    {
        // One unknown id discards the whole offer, and the next Roll draws afresh.
        if (!_data.RolledAbilities.TrueForAll(References.SpiritCaveAbilities.ContainsKey))
            _data.RolledAbilities.Clear();
        _data.Abilities.RemoveWhere(id => !References.SpiritCaveAbilities.ContainsKey(id));
    }

    private void RecalculateLearnedAbilities() =>
        _learnedAbilities = [.. Values.Where(ability => ability.IsLearned).OrderBy(ability => ability.LearnTs)];

    private void DrawOffer()
    {
        var slots = GetAbilitySlotsForCurrentRoll();
        var candidates = References.SpiritCaveAbilities.Values.Where(ability => CheckAbilityAvailableToLearn(ability, slots)).ToList();
        if (candidates.Count == 0)
            return;

        // A slot listed twice draws twice. One without candidates is skipped, so an offer may be
        // shorter than the slot list.
        foreach (string slot in slots)
        {
            var pool = candidates.FindAll(ability => ability.Slot == slot);
            if (pool.Count == 0)
                continue;

            float mark = _world.Randoms.EngineRange(0, pool.Sum(ability => ability.Weight));
            float sum = 0;
            // Takes the first ability whose running sum reaches the mark: with weights 1, 3 and 6
            // the sums are 1, 4 and 10, so a mark of 3.5 picks the second. The last one stands in
            // if rounding keeps the sum below the mark.
            var drawn = pool.Find(ability => (sum += ability.Weight) >= mark) ?? pool[^1];
            _data.RolledAbilities.Add(drawn.Id);
            // Keeps an ability from appearing twice in one offer.
            candidates.Remove(drawn);
        }

        _world.Player.DemandingSave.SetLogicSave();
    }
}

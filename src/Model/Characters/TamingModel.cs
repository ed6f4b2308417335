using Murvel.Model.Core;
using Murvel.Model.Pets;

namespace Murvel.Model.Characters;

/// <summary>
/// Who defends a character, and whom it defends. The player pays for every tamed creature out of its wisdom; pets cost nothing.
/// Nothing of it is saved.
/// </summary>
public sealed class TamingModel
{
    private readonly List<CharacterModel> _defenders = [];

    // What each defender cost when it was tamed: its level, and so its cost, may change before it is let go.
    private readonly Dictionary<CharacterModel, int> _paidCosts = [];
    private readonly CharacterModel _character;
    private readonly World _world;

    public TamingModel(CharacterModel character, World world)
    {
        _character = character;
        _world = world;
        character.Stats.Wisdom.AmountChanged += ReleaseUnaffordableDefenders;
    }

    public event Action? OnChange;

    /// <summary>The instance id of the character that this one defends.</summary>
    public string? DefendedId { get; private set; }

    public bool IsDefender => !string.IsNullOrEmpty(DefendedId);
    public IReadOnlyList<CharacterModel> Defenders => _defenders;

    /// <summary>The wisdom that it takes to tame this character; 0 for pets, which belong to somebody.</summary>
    public int MobRelationCost => _character.IsPet || _character.NetworkModel.IsPet ? 0 : Design.MobRelationCost + Design.MobRelationCostPerLevel * _character.Level;

    public int RemainingMobRelationAmount => Math.Max(0, _character.Stats.Wisdom.Amount - UsedAmount);

    private AvatarStatsDescription Design => _character.AvatarDescription.Stats;
    private int UsedAmount => _paidCosts.Count == 0 ? 0 : _paidCosts.Values.Sum();

    public void SetDefenderMode(string? defendedId)
    {
        DefendedId = defendedId;
        OnChange?.Invoke();
    }

    public bool IsCharacterDefender(CharacterModel character) => _defenders.Contains(character);
    public bool IsDefendingCharacter(CharacterModel character) => IsDefender && DefendedId == character.InstanceId;

    public bool CanBeTamed(CharacterModel owner) =>
        _character != owner && !_character.IsDead && MobRelationCost != 0 && !owner.Taming.IsCharacterDefender(_character)
        && !_character.States.Agro.Activated;

    public bool CanTame(CharacterModel target) => target.Taming.MobRelationCost is var cost and >= 1 && RemainingMobRelationAmount >= cost;

    public bool AddDefender(CharacterModel defender, bool skipWisdomCost = false)
    {
        if (IsCharacterDefender(defender))
            return false;

        if (_character.IsPlayer && !defender.IsPet && !skipWisdomCost)
        {
            if (!defender.Taming.CanBeTamed(_character) || !CanTame(defender))
                return false;
            _paidCosts[defender] = defender.Taming.MobRelationCost;
        }

        _defenders.Add(defender);
        defender.Taming.SetDefenderMode(_character.InstanceId);
        defender.SetBehaviourRelation(_world.References.PetsCommon.BattleBehaviourRelation, remember: false);
        if (defender.AvatarView.IsAnimal)
            _character.SpeechModel.Say(defender.IsPet ? "ui_pet_taken_speechbubble" : "ui_charm_speech", NotifyHudType.Good);
        OnChange?.Invoke();
        return true;
    }

    /// <summary>Lets a defender go, and frees the wisdom that was paid for it, if any.</summary>
    public bool RemoveDefender(CharacterModel? defender)
    {
        if (defender == null || !_defenders.Remove(defender))
            return false;

        _paidCosts.Remove(defender);
        defender.Taming.SetDefenderMode(null);
        defender.SetupPrimaryBehaviourRelation();
        OnChange?.Invoke();
        return true;
    }

    public void ClearDefenders()
    {
        foreach (var defender in _defenders.ToArray())
            RemoveDefender(defender);
    }

    public int GetNonPetDefendersCount() => _defenders.Count(defender => !defender.IsPet);

    public void ClearNonPersistentStatusEffects()
    {
        foreach (var defender in _defenders.FindAll(defender => !defender.IsPet))
            defender.StatusEffects.ClearNonPersistentStatusEffects();
    }

    private void ReleaseUnaffordableDefenders()
    {
        while (_paidCosts.Count > 0 && _character.Stats.Wisdom.Amount < UsedAmount)
            RemoveDefender(_defenders.Where(_paidCosts.ContainsKey).MinBy(defender => _paidCosts[defender]));
    }
}

/*
 * Wraps a saved pet record and the character built on it, so that rank, health and hunger live in
 * the character while name, pocket slot and flags live in the record. The constructor joins the
 * two, subscribes to the stats and then sets up works and ability. Setters that compare first
 * return early when nothing changes; otherwise they write the value and then raise their events.
 * Health changes pass through UpdateHealingLock, which decides whether the pet is wounded, and
 * that in turn bars it from spawning, working and gaining experience.
 */
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Support;
using Murvel.Shared.Data;
using Murvel.Shared.Diagnostics;

namespace Murvel.Model.Pets;

/// <summary>A murvel that the player owns: a character, and what only pets have beside it.</summary>
public sealed partial class PetModel
{
    public const string HungryNormalStatId = "murvel_hungry_normal";
    public const string HungryWarningStatId = "murvel_hungry_warning";
    public const string HungryCriticalStatId = "murvel_hungry_critical";
    public const string HealthWarningStatId = "murvel_wounded_warning";
    public const string HealthCriticalStatId = "murvel_wounded_critital";

    private readonly AnalyticsMurvelStatusContext _analyticsStatusContext = new();
    private readonly World _world;
    private readonly PetData _data;
    private readonly PetLevelsDescription _combatLevels;
    /// <summary>
    /// The part of a point that regeneration has earned but not yet healed. It is not in the saved
    /// record, so a new model starts from zero.
    /// </summary>
    private double _healthRegenFractionPart;

    public PetModel(string petInstanceId, PetData data, ProtoPetDescription protoPet, World world)
    {
        EventDispatcher = new PetEventSpecializationDispatcher(this);
        PetInstanceId = petInstanceId;
        _world = world;
        _data = data;
        ProtoPetDescription = protoPet;
        SkinDescription = world.References.PetsSkins[data.PetSkinId];
        CodexPetModel = world.Player.Codex.Pets.GetPetModel(SkinDescription);
        _combatLevels = world.References.PetLevels[PetLevelsDescription.Combat];

        // A new id is written back to the record, so a later model on the same record gets the
        // same character id. The character data below is created and kept in the same way.
        if (string.IsNullOrEmpty(data.CharacterInstanceId))
            data.CharacterInstanceId = world.WorldObjectSystem.GenerateInstanceId();
        CharacterModel = new CharacterModel(
            AvatarDescription, data.CharacterInstanceId, data.CharacterData ??= new(), petInstanceId, world);
        CharacterModel.OnHit += hit => OnPetHit?.Invoke(this, hit);
        Health.EnableCapAfterAllModifiersApplied();
        Health.AmountChanged += OnHealthChanged;
        // The handler above runs only on later changes, so the saved lock has to be applied to the
        // new character once by hand.
        UpdateHealingLock();
        Hunger.Init(Common.GetPetHungerMax(Rank), protoPet.EatingSpeed);
        // Subscribed after Init, so that setting up the stat does not reach the listeners of
        // HungerChanged.
        Hunger.AmountChanged += OnHungerChanged;
        // Needs the character for rank and perks, and the proto description for the tasks, so both
        // must be set by now.
        SetupWorks();
        MurvelAbility = CreateAbility();
    }

    public event Action<PetModel>? LevelChanged;
    public event Action? NameChanged;
    public event Action<PetModel>? PocketChanged;
    public event Action? RankChanged;
    public event Action<PetModel>? HealthChanged;
    public event Action<PetModel, HitParams>? OnPetHit;

    /// <summary>The whole number of its hunger has changed.</summary>
    public event Action<PetModel>? HungerChanged;

    public event Action<PetModel>? FavoriteChanged;
    public event Action<PetModel>? IsNewChanged;
    public event Action<PetModel>? WorkbenchBindingChanged;

    public PetEventSpecializationDispatcher EventDispatcher { get; }
    public string PetInstanceId { get; }
    public ProtoPetDescription ProtoPetDescription { get; }
    public PetSkinDescription SkinDescription { get; }
    public AvatarDescription AvatarDescription => SkinDescription.AvatarDescription;
    public PetCodexRecordModel CodexPetModel { get; }
    public CharacterModel CharacterModel { get; }
    public MurvelAbilityModel? MurvelAbility { get; }
    public bool HasMurvelAbility => MurvelAbility is not null;

    public string? PetPresetId => _data.PetPresetId;
    public string Name => _data.PetName.Value ?? "";
    public string ClearName => Name;
    public int RenameCount => _data.RenameCount;
    public Gender Gender => CharacterModel.Customization.Gender;
    public int Sort => _data.Sort;
    public int CodexSortingOrder => CodexPetModel.Description.View.Sorting;
    public bool Favorite => _data.Favorite;
    public bool IsNew => _data.IsNew;

    public int Rank => CharacterModel.Rank;
    public int RankMax => SkinDescription.Ranks.Max.Rank;
    public bool IsMaxed => Rank >= RankMax;
    /// <summary>
    /// The codex record sets this second limit, apart from the highest rank that the skin defines.
    /// </summary>
    public bool RankCapacityReached => Rank >= CodexPetModel.RankCapacity;

    /// <summary>From 1; 0 outside the pocket.</summary>
    public int PocketSlot => _data.PocketSlot;

    public bool InPocket => PocketSlot > 0;
    public bool IsFree => !IsBoundWithWorkbench && !InPocket;
    public bool IsSpawnedPet => GetPetSystem().Pets.IsSpawnedPet(this);
    public bool IsCurrentPet => GetPetSystem().Pets.IsCurrentPet(this);

    /// <summary>Set from its last point of health until it has healed enough.</summary>
    public bool IsLockedForHealing
    {
        get => _data.IsLockedForHealing;
        // Writing the flag alone leaves the wounded state and the immortality as they are;
        // UpdateHealingLock brings them into line.
        set => _data.IsLockedForHealing = value;
    }

    /// <summary>
    /// Follows the healing lock and not the amount of health: a pet that is hurt but not locked is
    /// not wounded.
    /// </summary>
    public bool IsWounded => CharacterModel.States.Wounded.Activated;
    public bool IsMaxHealth => Health.Amount >= Health.Maximum;

    private HealthStatModel Health => CharacterModel.Stats.Health;
    private PetsCommonDescription Common => _world.References.PetsCommon;

    public PetsSystem GetPetSystem() => _world.Player.Pets;

    public bool CanRankUp() => !IsMaxed && !RankCapacityReached;

    public bool CanRemoveWithoutConfirmation() => !Favorite && IsFree;

    /// <summary>
    /// The effect belongs to the pocket as a whole, so while one pet is being thrown or called back
    /// this is false for every pet.
    /// </summary>
    public bool CanSpawn() => !GetPetSystem().PetPocket.FxInProcess && !IsWounded;

    public int GetRatingScore() => _world.References.PetRatings.GetRatingScore(this);

    public PetRatingDescription GetRating() => _world.References.PetRatings.GetRating(this);

    /// <summary>
    /// Refreshes the one context that this pet keeps. Callers add the fields of their event to the
    /// result before they send it.
    /// </summary>
    public AnalyticsMurvelStatusContext GetAnalyticsMurvelStatusContext() => _analyticsStatusContext.UpdatePetFields(this);

    /// <summary>Ranks only rise.</summary>
    public void SetRank(int rank)
    {
        if (Rank >= rank)
            return;

        // Read before the rank changes, because the healing below needs the gain in maximum
        // health.
        int oldMaximum = Health.Maximum;
        CharacterModel.SetRank(rank);
        _world.Player.Codex.Pets.ProcessPetRankUp(this);
        // Reads the rank from the character, so it must come after CharacterModel.SetRank.
        SetupWorks();
        Hunger.SetMax(Common.GetPetHungerMax(rank));
        SendStatus(GetAnalyticsMurvelStatusContext().UpdateRankUpFields());
        _world.WorldEventBus.SendPetRankUpViaMerger(this, rank);
        // The gain is healed as well: if the maximum goes from 100 to 130, a pet at 40 is healed
        // by 30 and is no further from full than before.
        if (Health.Maximum > oldMaximum)
            CharacterModel.HealInstant(Health.Maximum - oldMaximum);
        // Raised last, so that listeners find the new works, hunger limit and health in place.
        RankChanged?.Invoke();
        EventDispatcher.ProxyOnPetRankChanged();
    }

    /// <summary>
    /// Changes only the number in the record; the lists of the pocket are rebuilt by
    /// PetPocketModel.UpdatePocketSlots. Without the flag no one is told, which lets the pocket
    /// renumber or swap pets without an event for each step.
    /// </summary>
    public void SetInPocket(int slot, bool raisePocketChangedEvent)
    {
        if (slot == PocketSlot)
            return;

        _data.PocketSlot = slot;
        if (!raisePocketChangedEvent)
            return;
        PocketChanged?.Invoke(this);
        EventDispatcher.ProxyOnPetPocketChanged(this);
    }

    /// <summary>
    /// The count goes up before the event, so listeners see both new values. An unchanged name is
    /// written and told as well.
    /// </summary>
    public void Rename(string name, bool updateCount)
    {
        if (updateCount)
            _data.RenameCount++;
        _data.PetName.Value = name;
        NameChanged?.Invoke();
        EventDispatcher.ProxyOnPetNameChanged();
    }

    public void SetFavorite(bool favorite)
    {
        if (favorite == Favorite)
            return;

        _data.Favorite = favorite;
        SendStatus(GetAnalyticsMurvelStatusContext().UpdateFavouriteFields(favorite));
        FavoriteChanged?.Invoke(this);
        EventDispatcher.ProxyOnPetFavoriteChanged(this);
    }

    /// <summary>
    /// Tells its own listeners only; neither analytics nor the dispatcher hears of it.
    /// </summary>
    public void SetIsNew(bool isNew)
    {
        if (isNew == IsNew)
            return;

        _data.IsNew = isNew;
        IsNewChanged?.Invoke(this);
    }

    public void SetSort(int sort) => _data.Sort = sort;

    /// <summary>
    /// Heals whole points and carries the rest. At 90 a minute, one second gives 1.5: 1 is healed
    /// and 0.5 kept, and the next second makes 2.0 and heals 2. At full health or under attack the
    /// time is not counted, but the rest is kept.
    /// </summary>
    public void TryRegenHealth(double secondsPassed)
    {
        if (IsMaxHealth || _world.Player.Invasion.IsUnderAttack)
            return;

        double perMinute = GetPetSystem().CalculateTotalRegenPerMinute(AvatarDescription.Element);
        double value = _healthRegenFractionPart + perMinute * secondsPassed / 60;
        double whole = Math.Truncate(value);
        _healthRegenFractionPart = value - whole;
        // Capped before the cast, because a very long span could give more than an int can hold.
        if (whole >= 1)
            Health.Heal((int)Math.Min(whole, Health.Maximum));
    }

    internal void SendStatus(AnalyticsMurvelStatusContext context) => _world.Providers.Analytics.SendMurvelStatus(context);

    /// <summary>
    /// A miss in the references does not stop the pet from being built; it gives null, and
    /// HasMurvelAbility is then false.
    /// </summary>
    private MurvelAbilityModel? CreateAbility()
    {
        string id = ProtoPetDescription.MurvelAbilityId;
        if (_world.References.MurvelAbilities.TryGetValue(id, out var ability))
            return MurvelAbilitiesFactory.Create(_data, ability, _world);
        if (id != "")
            GameLog.Error($"Murvel ability not found: {id} for proto pet {ProtoPetDescription.Id}");
        return null;
    }

    private void OnHealthChanged(int oldAmount, int newAmount)
    {
        // Comes before the event, so that listeners read the new wounded state.
        UpdateHealingLock();
        HealthChanged?.Invoke(this);
    }

    /// <summary>
    /// Between the two limits the lock stays as it was. With a limit of 50, a pet that fell to 1 is
    /// still locked at 30 and free at 50; if it then drops to 30 it stays free. The test for the
    /// last point comes second, so it wins if both apply.
    /// </summary>
    private void UpdateHealingLock()
    {
        if (Health.Amount >= Common.MinHealthToUnlock)
            IsLockedForHealing = false;
        if (Health.Amount <= 1)
            IsLockedForHealing = true;
        CharacterModel.Immortal.SetImmortalPetHealing(IsLockedForHealing);
        CharacterModel.States.Wounded.Set(IsLockedForHealing);
    }
}

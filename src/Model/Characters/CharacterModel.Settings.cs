/*
 * Applies level, rank and spawn settings to a character in two ways. Init fills a new record,
 * including equipment, view and belongings, while ReapplyOverridesFromSettings revives a pooled
 * character and resets what the last use left behind. Both share InitStats, InitRelationAndRole
 * and InitPlacement. Order matters throughout, because later steps read or overwrite what earlier
 * ones set.
 */
using System.Numerics;
using Murvel.Model.Pets;
using Murvel.Model.Places;

namespace Murvel.Model.Characters;

/// <content>Level and rank, and how a character is set up from the settings of its spawn.</content>
public sealed partial class CharacterModel
{
    /// <summary>Raised with the old and the new level.</summary>
    public event Action<int, int>? OnLevelChanged;

    /// <summary>Raised when a pooled character has become a new one.</summary>
    public event Action? OnApplyNewSettings;

    public int Level => _data.MobLevel;

    /// <summary>From 1.</summary>
    public int Rank => _data.RankIndex + 1;

    /// <summary>A new level heals fully, except for a pet, which keeps its share of health.</summary>
    public void SetLevel(int level)
    {
        // Both are read before the level changes, as the healing and the event below need the old
        // values.
        var (oldLevel, oldPercent) = (Level, Stats.Health.Percent);
        _data.MobLevel = level;
        Stats.SetLevel(AvatarDescription, level);
        if (IsPlayer)
            Stats.SetPartialSumLevel(level);

        // If a pet has 50 of 100 health and the maximum grows to 200, its share falls from 0.5 to
        // 0.25, and healing 0.25 * 200 = 50 brings it back to half. With an unchanged level
        // neither branch runs, so the constructor's call keeps the saved health.
        if (level != oldLevel && IsPet)
            HealInstant((int)MathF.Ceiling((oldPercent - Stats.Health.Percent) * Stats.Health.Maximum));
        else if (level != oldLevel && !IsDead)
            Stats.Health.FullHeal(notify: IsPlayer);

        if (IsPlayer)
            Digestion.SetLevel(level);
        if (level != oldLevel)
            OnLevelChanged?.Invoke(oldLevel, level);
    }

    public void SetRank(int rank)
    {
        // Stored from 0 while Rank counts from 1, so rank 3 is saved as 2.
        _data.RankIndex = rank - 1;
        UpdateRankModifiers();
    }

    public void UpdateRankModifiers() => Stats.SetRank(Rank);

    public void SetupMobConfig()
    {
        Stats.SetupMobOrPetConfig(AvatarDescription);
        if (!IsPet)
            Stats.SetupMobConfig(AvatarDescription);
        UpdateRankModifiers();
    }

    /// <summary>Sets up a character over a fresh record.</summary>
    public void Init(CharacterSettings settings)
    {
        (_data.Name.Value, _data.TsCreate, _data.PrefabIndex) = (settings.Name, settings.TsNow, settings.PrefabIndex);
        // An unset value leaves the record's own shiny as it is.
        if (settings.Shiny is var shiny and not CharacterSettings.Unset)
            Customization.SetShiny(shiny);
        if (!string.IsNullOrEmpty(settings.MemberUid))
            NetworkModel.SetMemberUid(settings.MemberUid);
        NetworkModel.NetSerialization = settings.NetSerialization;

        InitStats(settings, defaultLevel: Level, defaultRank: Rank);
        // Has to follow InitStats, which ends with a full heal that would overwrite this amount.
        // Zero means that the character starts at full health.
        if (AvatarDescription.Stats.InitialHealth > 0)
            Stats.Health.Set(AvatarDescription.Stats.InitialHealth);
        if (AvatarDescription.Stats.IsInitiallyDead)
            Stats.Health.Kill();
        InitEquipment();

        _data.BehaviourId = settings.CustomBehaviour?.Id ?? _data.BehaviourId;
        InitRelationAndRole(settings);
        // The id must be in place before the next call, which looks the view up by it. The
        // customization check then reads that view.
        _data.AvatarViewId = settings.CustomAvatarView?.Id ?? _data.AvatarViewId;
        SetupAvatarViewDescription();
        if (AvatarView.Customization != null)
            Customization.ApplyV2(settings.Gender, settings.SkinColor, settings.HairColor, settings.Bodyparts ?? []);

        FillInventory(settings.CustomStackCollection?.Id);
        InitPlacement(settings);
        // Given after FillInventory, which empties a pet's bag, so a pet can keep these.
        foreach (var reward in settings.CustomRewards ?? [])
            reward.Award(this, _world);
        // Or-assignment keeps a suppression that SetupAvatarViewDescription has just set; a plain
        // assignment could undo it.
        _data.IsLootDroppingSuppressed |= settings.LootDroppingSuppression;
        _data.InvasionAttacker |= settings.IsInvasionAttacker;
        _data.CursedNexusPooledEnemy |= settings.IsCursedNexusPooledEnemy;
    }

    /// <summary>Turns a character from the location's pool into a fresh one.</summary>
    public void ReapplyOverridesFromSettings(CharacterSettings settings)
    {
        _data.Name.Value = settings.Name;
        Revive();
        Immune.SetImmuneBehavior(false);
        // Always written, unlike in Init, so that the previous user's shiny does not linger. A
        // negative value becomes 0.
        Customization.SetShiny(Math.Max(settings.Shiny, 0));
        Stats.SkillPoint.ResetAmount();
        States.Agro.Deactivate();
        SpottedPlayer = false;
        // Fixed defaults are used instead of the current level and rank, which belong to the
        // character's previous use.
        InitStats(settings, defaultLevel: 0, defaultRank: 1);

        // The behaviour is compared but not changed. A mismatch is reported, and the setup goes on
        // with the old behaviour.
        if ((settings.CustomBehaviour ?? AvatarDescription.Behaviour)?.Id != GetBehaviourImmutable()?.Id)
        {
            DevelopmentBuild.Error(
                "Character ReapplyOverridesFromSettings can't change behaviour by reapply settings, "
                + "behaviour is immutable for live pool's characters");
        }

        InitRelationAndRole(settings);
        // InitPosition does nothing while a home is set, so without this the character would keep
        // its previous one.
        _data.InitedPosition = false;
        InitPlacement(settings);
        LocationObjectLivePlacer?.ResetBudget();
        OnApplyNewSettings?.Invoke();
    }

    private void InitStats(CharacterSettings settings, int defaultLevel, int defaultRank)
    {
        Stats.Health.SetHealthModifierFromHpFluct(settings.HealthFluct);
        Stats.Strength.SetModFromFluct(settings.StrengthFluct);
        SetLevel(settings.InitialLevel == CharacterSettings.Unset ? defaultLevel : settings.InitialLevel);
        SetRank(settings.InitialRank == CharacterSettings.Unset ? defaultRank : settings.InitialRank);
        SetupMobConfig();
        // Comes last, so that health is filled to the maximum that results from the fluctuation,
        // level, rank and configuration together.
        Stats.Health.FullHeal(notify: true);
    }

    private void InitRelationAndRole(CharacterSettings settings)
    {
        // Without a custom relation this clears the saved id, and the next call falls back to the
        // creature type's relation.
        _data.BehaviourRelationId = settings.CustomBehaviourRelation?.Id;
        SetupPrimaryBehaviourRelation();
        SetAvatarRole(settings.AvatarRole);
    }

    private void InitPlacement(CharacterSettings settings)
    {
        // The position must be set first, because InitPosition takes the current one as the home.
        SetPosition(settings.Position);
        SetRotation(new Vector3(0, settings.Rotation, 0));
        if (settings.InitialPositionEnabled)
            InitPosition();
    }
}

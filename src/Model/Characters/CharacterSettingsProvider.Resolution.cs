/*
 * Resolves a character's settings by asking the possible sources in turn, from the caller's own
 * values through the generated item, template or pet preset to the container variants.
 * ProduceSettings drives it: SelectVariants fills _variants first, because nearly every later
 * lookup may fall back on that list. The creature, its view, gender and rank follow, and then the
 * Fill methods complete the settings object. Each step relies on earlier ones: body parts need the
 * gender, and the spreads of health and strength need the rank. Random values are drawn along the
 * way, mostly just when no source has supplied one.
 */
using System.Numerics;
using Murvel.Model.Core;
using Murvel.Model.Pets;
using Murvel.Model.Places;

namespace Murvel.Model.Characters;

/// <content>The order of the sources. The order of the draws is fixed too, because some come from saved streams.</content>
public sealed partial class CharacterSettingsProvider
{
    // The variants that the containers chose, outermost first: an outer container overrides an inner one.
    private List<AvatarContainerVariantDescription> _variants = [];

    private References References => World.References;
    private LocationLivePoolTemplateObject? Template => LocationLivePoolTemplateObject;
    /// <summary>
    /// The generated item's id may name a container or a creature. If it is found here, it is a
    /// container, and GetAvatarDescription doesn't look it up as a creature.
    /// </summary>
    private AvatarContainerDescription? GeneratedContainer => References.AvatarContainers.GetValueOrDefault(AvatarGenItem?.ItemId ?? "");

    /// <summary>Null only with <see cref="ApproveEmptySpawn"/>.</summary>
    public CharacterSettings? ProduceSettings()
    {
        SelectVariants();
        if (GetAvatarDescription() is not { } avatar)
            return ApproveEmptySpawn ? null : throw new NotImplementedException("AvatarDescription is not provided.");

        // Stays null if no source overrides the view, so the settings can tell a custom view from
        // the creature's own, which is used below.
        var customView = CustomAvatarView ?? Find(References.AvatarsView, AvatarGenItem?.AvatarViewId, Template?.AvatarViewId)
            ?? FromVariants(variant => variant.AvatarView);
        var view = customView ?? References.AvatarsView[avatar.AvatarViewId];
        var gender = Gender ?? (Gender)(view.Customization?.EvaluateGender(World.Random) ?? 0);
        // An item or preset rank of 0 counts as absent: with 0 on the item and 3 on the preset the
        // result is 3. A variant says by HasRank whether it has one, so its 0 counts.
        var rank = Given(InitialRank) ?? Positive(AvatarGenItem?.Rank) ?? Positive(PetPresetDescription?.Rank)
            ?? FromVariants(variant => variant.HasRank ? variant.Rank : (int?)null) ?? CharacterSettings.Unset;

        // Gender and rank must be in the settings before the Fill methods run, as FillLooks reads
        // the one and FillStrength the other.
        var settings = CreateSettings(avatar);
        (settings.CustomAvatarView, settings.Gender, settings.InitialRank) = (customView, gender, rank);
        FillLooks(settings, view);
        FillRewards(settings);
        FillStrength(settings);
        return settings;
    }

    private static int? Given(int? value) => value == CharacterSettings.Unset ? null : value;
    private static int? Positive(int? value) => value > 0 ? value : null;

    /// <summary>
    /// Looks up one id at most: if the first is set, the second is ignored.
    /// </summary>
    private static T? Find<T>(Descriptions<T> table, string? id, string? otherId = null)
        where T : class =>
        !string.IsNullOrEmpty(id) ? table[id] : !string.IsNullOrEmpty(otherId) ? table[otherId] : null;

    /// <summary>
    /// Takes the outermost variant that has a value. A reader of numbers must return a nullable, or
    /// else a missing value would come out as 0 and end the search.
    /// </summary>
    private T? FromVariants<T>(Func<AvatarContainerVariantDescription, T?> read) =>
        _variants.Select(read).FirstOrDefault(value => value != null);

    /// <summary>
    /// An explicit variant comes first and spares the container query, then the caller's container,
    /// the template's variant and last the container behind the generated item.
    /// </summary>
    private void SelectVariants()
    {
        var selected = AvatarContainerVariant ?? Query(AvatarContainer, nameof(AvatarContainer)) ?? Template?.AvatarVariantDescription;
        if (selected == null && AvatarGenItem != null)
        {
            // Location and generation result are demanded for a generated item even if its id
            // turns out to name a creature and not a container.
            RequireLocation(nameof(AvatarGenItem));
            if (ItemGenResult == null)
                throw new InvalidOperationException("ItemGenResult is not provided for AvatarGenItem.");
            selected = Query(GeneratedContainer, nameof(AvatarGenItem));
        }

        // The selected variant goes behind its parents, which makes it the innermost.
        // GetAvatarDescription relies on this when it takes the creature from the last entry.
        if (selected != null)
            _variants.Add(selected);
    }

    private AvatarContainerVariantDescription? Query(AvatarContainerDescription? container, string source)
    {
        if (container == null)
            return null;

        // The query hands back the enclosing variants through this list. It may stay null, and if
        // nothing was selected the parents are dropped too, so that they can't influence the
        // settings.
        List<AvatarContainerVariantDescription>? parents = null;
        var selected = RequireLocation(source).QueryAvatarContainerVariant(container, ref parents);
        _variants = selected == null ? [] : parents ?? [];
        return selected;
    }

    private LocationModel RequireLocation(string source) =>
        Location ?? throw new InvalidOperationException($"Location is not provided for {source}.");

    /// <summary>
    /// The creature comes from the selected variant only if no other source names one. Unlike the
    /// other settings it is not searched for in the outer variants.
    /// </summary>
    private AvatarDescription? GetAvatarDescription() =>
        AvatarDescription ?? PetPresetDescription?.PetSkin.AvatarDescription
        ?? (GeneratedContainer == null ? Find(References.Avatars, AvatarGenItem?.ItemId) : null)
        ?? Template?.AvatarDescription ?? _variants.LastOrDefault()?.Avatar;

    /// <summary>
    /// Fills what needs no view, and leaves looks, rank, rewards and strength to the caller.
    /// Without a generation result the position is zero and the rotation 0, unless they were given.
    /// For shiny only -1 means absent, so a preset's 0 wins over the variants, whereas a preset's
    /// rank of 0 would be passed over.
    /// </summary>
    private CharacterSettings CreateSettings(AvatarDescription avatar) => new()
    {
        InstanceId = InstanceId,
        InitialPlaceToLocation = Template == null,
        UseLivePoolTemplateObject = SpawnParameters?.UseLivePoolTemplateObject == true,
        Description = avatar,
        TsNow = TsNow ?? World.TsNow.Now,
        Position = Position ?? (ItemGenResult == null ? Vector3.Zero : SpawnParameters.PositionOf(ItemGenResult, SpawnParameters)),
        InitialPositionEnabled = InitialPositionEnabled,
        Rotation = Rotation ?? (ItemGenResult == null ? 0 : SpawnParameters.RotationOf(ItemGenResult, SpawnParameters, World).Y),
        CustomBehaviour = CustomBehaviour ?? Find(References.Behaviours, AvatarGenItem?.Behaviour, Template?.BehaviourId)
            ?? FromVariants(variant => variant.Behaviour),
        CustomBehaviourRelation = CustomBehaviourRelation ?? Find(References.BehaviourRelations.Relations, AvatarGenItem?.BehaviourRelation)
            ?? FromVariants(variant => variant.BehaviourRelation),
        AvatarRole = AvatarRole ?? FromVariants(variant => variant.AvatarRole),
        CustomStackCollection = CustomStackCollection
            ?? Find(References.StackCollections, AvatarGenItem?.StackCollectionId, Template?.StackCollectionId)
            ?? FromVariants(variant => variant.StackCollection),
        MemberUid = MemberUid,
        LootDroppingSuppression = LootDroppingSuppression,
        IsInvasionAttacker = IsInvasionAttacker,
        IsCursedNexusPooledEnemy = IsCursedNexusPooledEnemy,
        Shiny = Given(InitialShiny) ?? Given(PetPresetDescription?.Shiny)
            ?? FromVariants(variant => variant.HasShiny ? variant.Shiny : (int?)null) ?? CharacterSettings.Unset,
        NetSerialization = NetSerialization,
    };

    private void FillLooks(CharacterSettings settings, AvatarViewDescription view)
    {
        // A given value skips its draw. The upper bound is exclusive, so a view with 3 prefabs
        // yields 0, 1 or 2.
        settings.PrefabIndex = Given(PrefabIndex) ?? World.Randoms.EngineRange(0, view.Prefabs.Count);
        settings.Name = string.IsNullOrEmpty(Name) ? DrawName(view) : Name;
        settings.SkinColor = Given(SkinColor) ?? view.Customization?.EvaluateSkinColor(World.Random) ?? 0;
        settings.HairColor = Given(HairColor) ?? view.Customization?.EvaluateHairColor(World.Random) ?? 0;
        settings.Bodyparts = Bodyparts ?? view.Customization?.EvaluateBodyparts(settings.Gender, World.Random);
    }

    private string? DrawName(AvatarViewDescription view)
    {
        // The common names serve a view with random names, and its own pool is the fallback. If
        // neither has a name, the result is null and nothing is drawn.
        var names = view.IsRandomName && References.Names.Count > 0 ? References.Names : Find(References.NamePools, view.NamePoolId)?.Names;
        return names?.Count > 0 ? names[World.Randoms.EngineRange(0, names.Count)] : null;
    }

    /// <summary>Unlike the other settings, the rewards of all sources add up.</summary>
    private void FillRewards(CharacterSettings settings)
    {
        // Copies the list, because the sources' rewards are added below and must not end up in the
        // caller's list. The caller's rewards get no identification.
        if (CustomRewards != null)
            (settings.CustomRewards, settings.CustomRewardIdentifications) = ([.. CustomRewards], []);

        RewardContainer?[] sources =
        [
            Find(References.Rewards, AvatarGenItem?.RewardId),
            Find(References.Rewards, Template?.RewardId),
            .. _variants.Select(variant => variant.Reward),
        ];
        // Absent sources are skipped. If there are no rewards at all, both collections stay null.
        foreach (var source in sources.OfType<RewardContainer>())
        {
            (settings.CustomRewards ??= []).Add(source.Reward);
            (settings.CustomRewardIdentifications ??= [])[source.Reward] = source.Id;
        }
    }

    private void FillStrength(CharacterSettings settings)
    {
        var preset = PetPresetDescription;
        // A range on the item is asked before the preset's fixed level. The variants come last,
        // and a variant without a range draws nothing.
        settings.InitialLevel = Given(InitialLevel) ?? DrawLevel(AvatarGenItem?.SetLevel) ?? Positive(preset?.Level)
            ?? FromVariants(variant => DrawLevel(variant.SetLevel)) ?? CharacterSettings.Unset;

        // These minimums matter only when GetFluct uses the rank's range. The preset's own bounds
        // serve the other case.
        var minHealth = Positive(AvatarGenItem?.HealthFluctMinOverride)
            ?? FromVariants(variant => variant.HasHealthFluctMinOverride ? variant.HealthFluctMinOverride : (int?)null);
        var minStrength = Positive(AvatarGenItem?.StrengthFluctMinOverride)
            ?? FromVariants(variant => variant.HasStrengthFluctMinOverride ? variant.StrengthFluctMinOverride : (int?)null);
        // Health is drawn before strength from the same stream, so swapping the two calls would
        // change both results.
        settings.HealthFluct = GetFluct(HealthFluct, settings, minHealth, preset?.HealthFluctMinOverride, preset?.HealthFluctMaxOverride);
        settings.StrengthFluct =
            GetFluct(StrengthFluct, settings, minStrength, preset?.StrengthFluctMinOverride, preset?.StrengthFluctMaxOverride);
    }

    /// <summary>
    /// A single number is the level itself, without a draw. A pair includes both ends: 3 and 6
    /// become a draw from 3 up to but not including 7. Further numbers are ignored, and an empty or
    /// missing range passes the question to the next source.
    /// </summary>
    private int? DrawLevel(IReadOnlyList<int>? range) => range switch
    {
        [var level] => level,
        [var min, var max, ..] => World.Randoms.EngineRange(min, max + 1),
        _ => null,
    };

    /// <summary>
    /// A given spread other than 0 wins. RandomizeFluctsByPetRandom then picks the range, the
    /// rank's or the preset's; both are drawn from the pets' stream.
    /// </summary>
    private int GetFluct(int given, CharacterSettings settings, int? minOverride, int? presetMin, int? presetMax)
    {
        if (given != 0)
            return given;
        // The preset needs both bounds, otherwise the spread is 0.
        if (!RandomizeFluctsByPetRandom)
            return presetMin is { } min && presetMax is { } max ? DrawFromPetStream(min, max) : 0;
        if (settings.Description.Ranks is not { } ranks)
            return 0;

        if (settings.InitialRank == CharacterSettings.Unset)
        {
            DevelopmentBuild.Error(
                $"Avatar '{settings.Description.Id}'('{AvatarGenItem?.ItemId}') with avatar_rank '{ranks.Id}' has no initial rank defined. "
                + "Invalid configuration.");
        }

        var rank = ranks.GetRank(settings.InitialRank);
        // The override replaces the rank's minimum but is capped at its maximum, which keeps the
        // range from turning round. For a rank of 5 to 10, an override of 7 gives 7 to 10, and one
        // of 12 gives 10 to 10.
        return DrawFromPetStream(Math.Min(Positive(minOverride) ?? rank.StatFluctMin, rank.StatFluctMax), rank.StatFluctMax);
    }

    private int DrawFromPetStream(int min, int maxExclusive) =>
        World.Randoms.Randoms[References.PetsCommon.RandomId].Next(min, maxExclusive);
}

/*
 * Turns a set of optional inputs into the settings for creating one character, resource object or
 * loot object. ProduceSettings asks three getters, one for each kind, and refuses more than one
 * answer. Each getter tries its sources in the same order: ready settings, a generated item, a
 * description, then a pool template, and hands the first that fits to the provider of its kind.
 * The inputs can only be set at initialisation and results are not cached, so a second call to a
 * getter works through the sources again.
 */
using System.Numerics;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Pets;

namespace Murvel.Model.Places;

/// <summary>Takes whatever a caller knows about an object to be created, and works out its kind and its settings.</summary>
public sealed class LocationObjectSettingsProvider
{
    public required World World { get; init; }

    public required LocationModel Location { get; init; }

    public CharacterSettings? CharacterSettings { get; init; }

    public ResourceObjectSettings? ResourceObjectSettings { get; init; }

    public LootObjectSettings? LootObjectSettings { get; init; }

    /// <summary>For an object that is made from a pool template.</summary>
    public string? InstanceId { get; init; }

    public AvatarDescription? AvatarDescription { get; init; }

    public ResourceObjectDescription? ResourceObjectDescription { get; init; }

    public LootObjectDescription? LootObjectDescription { get; init; }

    /// <summary>
    /// This and the three placement values below are passed on only together with a description; a
    /// generated item or a pool template goes to its provider without them.
    /// </summary>
    public Vector3? Position { get; init; }

    public Vector3? RotationEuler { get; init; }

    public Vector3? Scale { get; init; }

    public SnapMode? SnapMode { get; init; }

    public ItemGenResult? ItemGenResult { get; init; }

    public LocationLivePoolTemplateObject? LocationLivePoolTemplateObject { get; init; }

    /// <summary>
    /// Passed on only together with a generated item.
    /// </summary>
    public SpawnParameters? SpawnParameters { get; init; }

    public LocationObjectSettings ProduceSettings()
    {
        // All three getters run even if the first one answers, since a clash of kinds can only be
        // seen by comparing them.
        var character = GetCharacterSettings();
        var resource = GetResourceObjectSettings();
        var loot = GetLootObjectSettings();
        // Each kind found counts as 1. A character with a loot object makes 2 and throws; one kind
        // alone makes 1; no kind makes 0, which passes and returns settings with all three fields
        // null.
        if ((character is null ? 0 : 1) + (resource is null ? 0 : 1) + (loot is null ? 0 : 1) > 1)
        {
            throw new NotSupportedException(
                "LocationObjectSettingsProvider: multiple type at once are not supported. If it wanted to be randomizable like "
                + "'container's variant evaluation' approach, implement this randomization as an option that creates settings from "
                + "settings of different types using some selection algorithm. Currently they are don't have common settings 'container'");
        }

        return new LocationObjectSettings(character, resource, loot);
    }

    public CharacterSettings? GetCharacterSettings()
    {
        // Ready settings win over every other input and are returned as they are.
        if (CharacterSettings is not null)
            return CharacterSettings;

        // Both the class and the ItemType have to match, otherwise the next source is tried. A
        // missing ItemGenResult simply fails the pattern.
        if (ItemGenResult?.GenItem is AvatarGenItem { ItemType: ItemType.Avatar } item)
        {
            return new CharacterSettingsProvider
            {
                World = World,
                Location = Location,
                ItemGenResult = ItemGenResult,
                AvatarGenItem = item,
                InitialPositionEnabled = true,
                SpawnParameters = SpawnParameters,
                RandomizeFluctsByPetRandom = true,
                ApproveEmptySpawn = true,
            }.ProduceSettings();
        }

        if (AvatarDescription is not null)
        {
            // Of the placement values only Position is passed on for a character.
            return new CharacterSettingsProvider
            {
                World = World, Location = Location, AvatarDescription = AvatarDescription, Position = Position,
            }.ProduceSettings();
        }

        // The last source. Null here means that the inputs describe no character, which is a
        // normal answer and not an error.
        if (LocationLivePoolTemplateObject is not { IsCharacter: true } template)
            return null;
        return new CharacterSettingsProvider
        {
            World = World, Location = Location, InstanceId = InstanceId, LocationLivePoolTemplateObject = template,
        }.ProduceSettings();
    }

    public ResourceObjectSettings? GetResourceObjectSettings()
    {
        if (ResourceObjectSettings is not null)
            return ResourceObjectSettings;

        // Only the ItemType is tested here, not the class as for avatars. The item is passed on
        // both inside its result and by itself.
        if (ItemGenResult?.GenItem is { ItemType: ItemType.Resource } item)
        {
            return new ResourceObjectSettingsProvider
            {
                World = World,
                Location = Location,
                ItemGenResult = ItemGenResult,
                ResourceGenItem = item,
                SpawnParameters = SpawnParameters,
                ApproveEmptySpawn = true,
            }.ProduceSettings();
        }

        if (ResourceObjectDescription is not null)
        {
            return new ResourceObjectSettingsProvider
            {
                World = World,
                Location = Location,
                ResourceObjectDescription = ResourceObjectDescription,
                Position = Position,
                RotationEuler = RotationEuler,
                Scale = Scale,
                SnapMode = SnapMode,
            }.ProduceSettings();
        }

        if (LocationLivePoolTemplateObject is not { IsResourceObject: true } template)
            return null;
        return new ResourceObjectSettingsProvider
        {
            World = World, Location = Location, InstanceId = InstanceId, LocationLivePoolTemplateObject = template,
        }.ProduceSettings();
    }

    public LootObjectSettings? GetLootObjectSettings()
    {
        if (LootObjectSettings is not null)
            return LootObjectSettings;

        // Without an ItemGenResult the left side is null, which never equals Loot, so the search
        // goes on to the description.
        if (ItemGenResult?.GenItem.ItemType == ItemType.Loot)
        {
            // The loot provider is given no Location in any of its three uses here, unlike the
            // character and resource ones.
            return new LootObjectSettingsProvider { World = World, ItemGenResult = ItemGenResult, SpawnParameters = SpawnParameters }
                .ProduceSettings();
        }

        if (LootObjectDescription is not null)
        {
            return new LootObjectSettingsProvider
            {
                World = World,
                LootObjectDescription = LootObjectDescription,
                Position = Position,
                RotationEuler = RotationEuler,
                Scale = Scale,
                SnapMode = SnapMode,
            }.ProduceSettings();
        }

        // A template counts as loot when it carries a loot description; the other two kinds are
        // told by a flag.
        if (LocationLivePoolTemplateObject is not { LootObjectDescription: not null } template)
            return null;
        return new LootObjectSettingsProvider { World = World, InstanceId = InstanceId, LocationLivePoolTemplateObject = template }
            .ProduceSettings();
    }
}

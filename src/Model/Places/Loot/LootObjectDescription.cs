using System.Numerics;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Interface;
using Murvel.Model.Items;
using Murvel.Shared.Extensions;
using Murvel.Shared.Serialization;
using Version = Murvel.Shared.Versions.Version;

namespace Murvel.Model.Places;

/// <summary>A kind of container that stands in locations.</summary>
public sealed class LootObjectDescription(string id, RawNode node, References references) : Description(id)
{
    public Version Version { get; } = node.ContainsKey("version") ? new Version(node.GetString("version")) : default;

    public InventoryDescription Inventory { get; } = references.Inventories[node.GetString("inventory")];

    /// <summary>If set, all objects with this id show the same inventories, wherever they stand.</summary>
    public string PersistentInventoryId { get; } = node.GetString("persistent_inventory_id");

    /// <summary>The id of the behaviour that it has unless the generator gives it another.</summary>
    public string Behaviour { get; } = node.GetId<BehaviourDescription>("behaviour_id");

    public bool CantUseWhenEmpty { get; } = node.GetBool("cant_use_when_empty");

    public bool TakeOnly { get; } = node.GetBool("take_only");

    public string LockedMessage { get; } = node.GetTerm("locked_message");

    /// <summary>It can't be unlocked until a behaviour lifts the seal.</summary>
    public bool Sealed { get; } = node.GetBool("sealed");

    public UnlockDescription UnlockDescription { get; } =
        new(node.GetFloat("unlock_duration"), references.Requirements.GetOptional(node, "unlock_requirement_id")?.Requirement);

    /// <summary>The item that the player must carry to open it.</summary>
    public string UnlockRequirementStackId { get; } = node.GetId<InventoryStackDescription>("unlock_requirement_stack_id");

    /// <summary>Fills the object when it is made.</summary>
    public IReward? CreationReward { get; } = references.Rewards.GetOptional(node, "creation_reward_id")?.Reward;

    /// <inheritdoc cref="CreationReward"/>
    public IReward? StackCollectionLootReward { get; } = references.StackCollections.GetOptional(node, "stack_collection_id") is { } stacks
        ? new StackCollectionReward(stacks)
        : null;

    /// <summary>Goes into the object when it is unlocked.</summary>
    public IReward? UnlockReward { get; } = references.Rewards.GetOptional(node, "unlock_reward_id")?.Reward;

    public IReward? PlayerUnlockReward { get; } = references.Rewards.GetOptional(node, "player_unlock_reward_id")?.Reward;

    public int UnlockExperience { get; } = node.GetInt("unlock_experience");

    /// <summary>With this, it spills its contents instead of opening a window.</summary>
    public LootObjectDropDescription? Drop { get; } = node.ContainsKey("drop") ? new(node.GetNode("drop"), references) : null;

    /// <summary>Unlocking it counts as a pass of the location.</summary>
    public bool IncreaseLocationDifficulty { get; } = node.GetBool("increase_location_difficulty");

    public string Name { get; } = node.GetTerm("title_name");

    public string LootTitleSprite { get; } = node.GetAddress("title_icon");

    public IReadOnlyList<string> Prefabs { get; } = node.GetAddresses("prefabs");

    /// <summary>One for each prefab; the last serves for the rest.</summary>
    public IReadOnlyList<AudioView> LootSounds { get; } =
        node.GetStringList("loot_sounds").ConvertAll(sound => references.AudioViews[sound]);

    public IReadOnlyList<AudioView> UnlockSounds { get; } =
        node.GetStringList("unlock_sounds").ConvertAll(sound => references.AudioViews[sound]);

    public float LootProgressBarScale { get; } = node.GetFloat("loot_progress_bar_scale");

    public Vector3 LootProgressBarOffset { get; } = node.GetVector3("loot_progress_bar_offset");
}

/*
 * Holds the settings of one event pot, all read from its design data when the object is built. It
 * has no behaviour: taking items, counting them and paying the reward is up to the code that reads
 * it. Items and the resource are kept as ids, while the sounds, the reward and the requirement are
 * resolved to objects.
 */
using Murvel.Model.Interface;
using Murvel.Model.Items;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>An event pot: it takes items, counts them in a limited resource and pays a reward when it is full.</summary>
public sealed class PotDescription(string id, RawNode node, References references) : Description(id)
{
    public IReadOnlyList<string> Items { get; } = node.GetIds<InventoryStackDescription>("items");

    public string Resource { get; } = node.GetId<ResourceDescription>("resource");

    /// <summary>
    /// Both sounds are optional, so code that plays one has to handle null.
    /// </summary>
    public AudioView? SoundPut { get; } = references.AudioViews.GetByKeyIfContains(node.TryGetNode("sound_put"), "sound_id");

    public AudioView? SoundAccept { get; } = references.AudioViews.GetByKeyIfContains(node.TryGetNode("sound_accept"), "sound_id");

    /// <summary>Shown when <see cref="Requirement"/> fails.</summary>
    public string DenyMessage { get; } = node.GetTerm("deny_message");

    public string DialogIcon { get; } = node.GetAddress("dialog_icon");

    public string RewardIcon { get; } = node.GetAddress("reward_icon");

    public string SmallIcon { get; } = node.GetAddress("small_icon");

    public string Description { get; } = node.GetTerm("description");

    public string Header { get; } = node.GetTerm("header");

    public string SecondHeader { get; } = node.GetTerm("second_header");

    public string PanelId { get; } = node.GetString("panel_id");

    public IReward Reward { get; } = node.GetRule<IReward>("reward", references);

    /// <summary>
    /// Null when the data names no requirement; the reward, in contrast, is read as a mandatory
    /// rule.
    /// </summary>
    public IRequirement? Requirement { get; } = node.TryGetRule<IRequirement>("requirement", references);
}

/*
 * Describes a calendar cell in one of two forms: the node is itself a reward, or it holds a list
 * of rewards plus an icon, tooltip and preview item. The tooltip, icon and rarity getters try the
 * cell's own look first and then fall back to the first reward. CacheDependencies has to run
 * before them, since it resolves the preview item.
 */
using Murvel.Model.Core;
using Murvel.Model.Interface;
using Murvel.Model.Items;
using Murvel.Model.Story;
using Murvel.Shared.Data;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>One cell of the calendar: a single reward, or a list of them with a look of its own.</summary>
public sealed class RewardCalendarRewardDescription
{
    private readonly string _icon = string.Empty;
    private readonly string _previewStackId = string.Empty;

    public RewardCalendarRewardDescription(RawNode node)
    {
        // In the single form the look keys aren't read and stay empty, so HasCustomView is false.
        if (!node.ContainsKey("rewards"))
        {
            Rewards = [new RewardDescription(node)];
            return;
        }

        Rewards = node.GetNodeList("rewards").ConvertAll(reward => new RewardDescription(reward));
        // The fallbacks use Rewards[0], so an empty list is refused at load.
        node.Require(Rewards.Count > 0, "rewards", "needs at least one reward");
        _icon = node.GetAddress("icon");
        TooltipTerm = node.GetTerm("tooltip");
        _previewStackId = node.GetString("preview_stack_id");
    }

    public IReadOnlyList<RewardDescription> Rewards { get; }

    /// <summary>The item that is shown in place of the first reward.</summary>
    public InventoryStackDescription? PreviewStack { get; private set; }

    public string TooltipTerm { get; } = string.Empty;

    /// <summary>
    /// Tests the preview id rather than PreviewStack, so the answer is the same before and after
    /// CacheDependencies.
    /// </summary>
    public bool HasCustomView => _icon.Length > 0 || TooltipTerm.Length > 0 || _previewStackId.Length > 0 || Rewards.Count > 1;

    /// <summary>
    /// The preview item wins over the tooltip text, and the text over the first reward.
    /// </summary>
    public ITooltipModel? GetTooltip(World world) => this switch
    {
        { PreviewStack: { } item } => TooltipModel.BuildFromStackIdAndStats(item.Id, null, null, world),
        { TooltipTerm.Length: > 0 } => TooltipModel.BuildFromTermText(TooltipTerm, TooltipTerm, world),
        _ => Rewards.FirstOrDefault()?.GetTooltipModel(world),
    };

    public RewardDescription? GetPetReward() => Rewards.FirstOrDefault(reward => reward.PetPreset is not null);

    public string GetIcon(World world) => PreviewStack?.Sprite ?? (_icon.Length > 0 ? _icon : Rewards[0].GetIcon(world));

    public Rarity GetRarity(World world) =>
        PreviewStack?.GetRarity(world.Player.BattlepassLevel) ?? Rewards[0].GetRarity(world.Player.BattlepassLevel);

    public void CacheDependencies(References references)
    {
        // The lookup waits until here because the constructor gets no references.
        PreviewStack = _previewStackId.Length > 0 ? references.InventoryStacks[_previewStackId] : null;
        foreach (var reward in Rewards)
            reward.CacheDependencies(references);
    }
}

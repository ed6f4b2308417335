/*
 * Fills a list of cells with the pet presets found in the reward of the model's egg.
 */
using Murvel.Client.Pets;
using Murvel.Model.Interface;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Client.Interface;

/// <summary>What may hatch from an egg.</summary>
public sealed class IncubatorMurvelRewardTooltipController : TooltipView<IncubatorMurvelRewardTooltipModel>
{
    [Authored] private SceneObject _itemsRoot;
    [Authored] private IncubatorMurvelRewardTooltipItem _itemTemplate;

    /// <summary>
    /// Made at the first access, from the authored template and root, and then kept, so later
    /// builds refill the same list.
    /// </summary>
    private InstantiableUiList<IncubatorMurvelRewardTooltipItem> Items => field ??= new(_itemTemplate, _itemsRoot, Manager);

    protected override void Build(IncubatorMurvelRewardTooltipModel model) =>
        Items.Fill(model.EggReward.Reward.Items, static (cell, entry) => cell.Setup(entry.PetPreset));
}

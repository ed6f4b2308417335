namespace Murvel.Client.Ui.Tooltips.Views;

/// <summary>What may hatch from an egg; species that the player hasn't explored stay a secret.</summary>
public sealed class IncubatorMurvelRewardTooltipController : CellsTooltipView<IncubatorMurvelRewardTooltipModel>
{
    protected override void Build(IncubatorMurvelRewardTooltipModel model) => Items.Fill(model.EggReward.Reward.Items, (cell, entry) =>
    {
        var skin = entry.PetPreset.PetSkin;
        var isKnown = World.Player.Codex.Pets.GetPetModel(skin).CheckExplored();
        cell.Show(isKnown ? skin.GetIcon(isShiny: false) : "icon/question", skin.GetAvatarView().Rarity, 1, null);
    });
}

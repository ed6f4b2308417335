/*
 * Shows the rewards of a box in one of two panels: up to five in a plain row, six or more in a
 * scroller that is told which one was selected. ShowRewards also records whether all of them are
 * DNA, so TakeDescriptionTerm is meaningful only after it.
 */
using Murvel.Client.Interface;
using Murvel.Model.Core;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Client.Shop;

/// <summary>A box: a few rewards stand in a row, more in one that is pulled along.</summary>
public sealed class GachaBoxPackView : GachaPackView
{
    private const int RowLength = 5;

    [Authored] private SceneObject _panel1to5;
    [Authored] private ShopV2GachaFancyScrollController _panel6Plus;
    [Authored] private GachaRewardCell _cellPrefab;

    private bool _isAllDna;

    public override string TakeDescriptionTerm => _isAllDna ? "ui_gacha_result_hint_codex" : "location_gacha_awarded_message";

    protected override void ShowRewards(List<GachaOpenRewardItem> rewards, GachaOpenRewardItem? selected)
    {
        var fitsRow = rewards.Count <= RowLength;
        // TrueForAll holds for an empty list, hence the count check.
        _isAllDna = rewards.Count > 0 && rewards.TrueForAll(static reward => reward.IsDna);
        _panel1to5.SetActive(fitsRow);
        _panel6Plus.Owner.SetActive(!fitsRow);
        if (fitsRow)
        {
            // True sorts above false, so the selected reward comes first and the rest follow by
            // falling rarity.
            var sorted = rewards.OrderByDescending(reward => ReferenceEquals(reward, selected))
                .ThenByDescending(reward => reward.GetRarity(Player.BattlepassLevel));
            new InstantiableUiList<GachaRewardCell>(_cellPrefab, _panel1to5, Manager).Fill(sorted, static (cell, reward) => cell.Show(reward));
            return;
        }

        _panel6Plus.Init(Manager);
        // Compared by reference because records with equal values count as equal; the index is -1
        // when nothing is selected.
        _panel6Plus.Setup(rewards, rewards.FindIndex(reward => ReferenceEquals(reward, selected)));
    }
}

/*
 * Plays a draw whose outcome is already known. OnShow builds the band from the pack's potential
 * items and gets the chest ready; AfterPurchase finds the prize in the band and starts Roll, which
 * spins, opens the chest and at last shows the confirm button. Skip jumps to the same end.
 * ShowPanel keeps at most one of the open panel, the skip button and the confirm button on.
 */
using System.Collections;
using Murvel.Client.Interface;
using Murvel.Model.Shop;
using Murvel.Platform.Objects;
using Murvel.Platform.Routines;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Factories;

namespace Murvel.Client.Shop;

/// <summary>Sells a draw: a band of all prizes spins and stops at the one that was won, a chest opens on it, and the band goes.</summary>
[TypeKey<DialogController>("shop_v2_gacha_pack")]
public sealed class ShopV2GachaPackDialog : ShopV2CommonPackDialog
{
    private const float ChestAnimationDelay = 0.2f;

    [Authored] private SceneObject _upperPanel;
    [Authored] private SceneObject _scrollPanel;
    [Authored] private GachaStrip _scrollController;
    [Authored] private ShopV2GachaResultChestController _defaultChestController;
    [Authored] private SceneObject _openPanel;
    [Authored] private Button _skipButton;
    [Authored] private float _spinDuration = 5;
    [Authored] private float _delayBeforeShowReward = 0.15f;
    [Authored] private float _takeDelay = 1;

    /// <summary>
    /// Kept between showings and handed back to Replace, along with the next pack's chest id.
    /// </summary>
    private ShopV2GachaResultChestController? _chestController;
    private List<GachaOpenRewardItem> _prizes = [];

    private ShopV2GachaResultModel? Prize => _resultObserver.GetGachaResultItems() is [var first, ..] ? first : null;

    /// <summary>
    /// Minus one if no stack in the band has the id of the item won.
    /// </summary>
    private int PrizeIndex => _prizes.FindIndex(item => item.Stack is not null && item.Stack.Id == Prize?.ShopInboxItem?.Id);

    protected override void OnInit()
    {
        base.OnInit();
        _scrollController.Init(_manager);
        Listen(_skipButton, nameof(Button.Clicked), Skip);
    }

    protected override void OnDispose() => _scrollController.Dispose();

    protected override void OnShow()
    {
        base.OnShow();
        // The band and PrizeIndex share this list, so an index found in it belongs to the item
        // that the band shows.
        _prizes = _pack?.GetPotentialItems().ConvertAll(ShopViews.ToGachaReward) ?? [];
        _chestController =
            ShopV2GachaResultChestController.Replace(_chestController, _pack?.Description.ChestId, _defaultChestController, _manager);
        _scrollPanel.SetActive(true);
        _scrollController.Show(_prizes);
        ShowPanel(_openPanel);
    }

    protected override void OnHide()
    {
        StopRoll();
        base.OnHide();
    }

    protected override void AfterPurchase()
    {
        // Without a place in the band there is nothing to stop at, so the window closes instead of
        // spinning.
        if (PrizeIndex < 0)
            Hide();
        else
            Run(Roll());
    }

    private IEnumerator Roll()
    {
        ShowPanel(_skipButton.Owner);
        _manager.SoundManager.PlayLoopSound(UiSounds.GachaScroll, null, is3D: false);
        // Not waited for, so that the chest can rattle while the band spins.
        Run(_scrollController.SpinToItem(_prizes[PrizeIndex], _spinDuration));
        yield return Wait.Seconds(ChestAnimationDelay);
        _chestController?.Rattle();
        // Waits the whole duration on top of the chest's delay: with 5 seconds, the chest opens at
        // 5.2, just after the spin's own time is up.
        yield return Wait.Seconds(_spinDuration);
        OpenChest();
        yield return Wait.Seconds(_delayBeforeShowReward);
        // With the default times the band goes at 5.35 seconds, and the confirm button comes at
        // 6.35.
        _scrollPanel.SetActive(false);
        ShowPanel(null);
        yield return Wait.Seconds(_takeDelay);
        ShowPanel(_confirmButton!.Owner);
    }

    private void Skip()
    {
        // First of all, or the rest of Roll would still run and open the chest a second time.
        StopRoll();
        _scrollPanel.SetActive(false);
        OpenChest();
        _chestController?.Finish();
        ShowPanel(_confirmButton!.Owner);
    }

    private void OpenChest()
    {
        // Roll gets here without StopRoll, so the loop has to be ended here as well.
        _manager.SoundManager.StopLoopSound(UiSounds.GachaScroll);
        if (Prize is { } prize)
            _chestController?.Open(prize);
    }

    /// <summary>
    /// Shared by Skip and OnHide, so that neither the spin nor its looping sound goes on after
    /// them.
    /// </summary>
    private void StopRoll()
    {
        StopAll();
        _scrollController.StopSpin();
        _manager.SoundManager.StopLoopSound(UiSounds.GachaScroll);
    }

    /// <summary>
    /// Null switches all three off, as in the pause between the chest opening and the confirm
    /// button. The upper panel goes with the open panel.
    /// </summary>
    private void ShowPanel(SceneObject? panel)
    {
        _upperPanel.SetActive(panel == _openPanel);
        foreach (var other in new[] { _openPanel, _skipButton.Owner, _confirmButton!.Owner })
            other.SetActive(other == panel);
        if (panel is not null && panel != _openPanel)
            Stage.Ui.Select(panel);
    }
}

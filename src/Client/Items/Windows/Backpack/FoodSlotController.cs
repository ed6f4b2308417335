/*
 * Draws one food slot: the food's icon and rarity, a bar for the time left, and the hunger or
 * thirst that goes with the slot. Show ties the view to a slot and to the debuff with the same
 * tag, then starts a loop that redraws every second; food and debuff changes redraw it in between.
 * While the debuff is active, a click opens the advert dialog.
 */
using System.Collections;
using Murvel.Client.Core;
using Murvel.Model.Characters;
using Murvel.Model.Interface;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Routines;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Data;

namespace Murvel.Client.Items;

/// <summary>What a character digests in one slot, and for how much longer.</summary>
public sealed class FoodSlotController : ControllerBase, ITooltipInfoProvider
{
    [Authored] private Image _icon;
    [Authored] private CellRarityController _rarity;
    [Authored] private SceneObject _barRoot;
    [Authored] private Image _bar;
    [Authored] private SceneObject _adIcon;
    [Authored] private SceneObject _selectionHighlight;
    [Authored] private Button _button;
    [Authored] private Color _iconEmptyTint;
    [Authored] private Color _iconDebuffTint;
    [Authored] private Color _bgTint;
    [Authored] private Color _bgDebuffTint;
    [Authored] private Color _barFullTint;
    [Authored] private Color _barFadingTint;

    private GameManager _manager = null!;
    private FoodDebuffModel? _debuff;

    [NotAuthored] public FoodSlotModel? Model { get; private set; }

    /// <summary>An advert would end the hunger or thirst.</summary>
    private bool OffersAd => _debuff is { IsActive: true };

    /// <summary>It follows the slot until it is switched off.</summary>
    public void Show(GameManager manager, FoodSlotModel slot, DigestionModel digestion)
    {
        // Show may be called again for another slot. Without these two calls the old listeners and
        // the old one-second loop would go on beside the new ones.
        EndListeningWhileShown();
        StopAll();
        (_manager, Model) = (manager, slot);
        // Stays null if no debuff has the slot's tag; then no advert is offered.
        _debuff = digestion.Debuffs.FirstOrDefault(debuff => debuff.Description.SlotTag == slot.Description.Tag);
        SetHighlighted(false);
        ListenWhileShown(slot, nameof(slot.OnFoodChanged), UpdateView);
        ListenWhileShown(_debuff, nameof(FoodDebuffModel.OnChanged), UpdateView);
        ListenWhileShown(_button, nameof(Button.Clicked), OnClick);
        Run(UpdateEverySecond());
    }

    public void SetHighlighted(bool isHighlighted) => _selectionHighlight.SetActive(isHighlighted);

    /// <summary>
    /// Food in the slot is explained first. An empty slot with an active debuff gives no tooltip,
    /// and one without tells about thirst or hunger, depending on whether it is for drinks.
    /// </summary>
    public ITooltipModel? GetTooltipModel()
    {
        if (Model is not { } slot)
            return null;
        if (!slot.IsEmpty())
            return TooltipModel.BuildFromFoodSlot(slot, _manager.RunningWorld);
        if (OffersAd)
            return null;
        return slot.IsDrink
            ? TooltipModel.BuildFromTermText("ui_food_thirst", "ui_thirsty_description", _manager.RunningWorld)
            : TooltipModel.BuildFromTermText("ui_food_hunger", "ui_hungry_description", _manager.RunningWorld);
    }

    private void OnClick()
    {
        if (OffersAd)
            _manager.DialogsManager.Get<AdvertisementForDebuffDialog>()?.Show();
    }

    /// <summary>
    /// Needed because the remaining time runs down without any event. The first pass draws at once,
    /// and the loop ends only when the routine is stopped.
    /// </summary>
    private IEnumerator UpdateEverySecond()
    {
        while (true)
        {
            UpdateView();
            yield return Wait.Seconds(1);
        }
    }

    private void UpdateView()
    {
        if (Model is not { CurrentStack: var food } slot)
            return;

        // The debuff colours need both an empty slot and an active debuff, whereas the advert icon
        // below follows the debuff alone.
        var isStarved = food is null && OffersAd;
        _rarity.Setup(food?.Rarity ?? Rarity.Common);
        _icon.SetSprite(food?.Sprite ?? (slot.IsDrink ? "icon/water" : "icon/bread"));
        _icon.Color = food is not null ? Color.White : isStarved ? _iconDebuffTint : _iconEmptyTint;
        Get<Image>()?.Color = isStarved ? _bgDebuffTint : _bgTint;
        _adIcon.SetActive(OffersAd);
        _barRoot.SetActive(food is not null);
        // With 30 of 120 left the bar is a quarter full. The lower bound of 1 avoids dividing by
        // zero when an empty slot has no total time.
        _bar.FillAmount = (float)slot.GetRemainingTime() / Math.Max(1, slot.GetTotalTime());
        _bar.Color = slot.IsFading() ? _barFadingTint : _barFullTint;
    }
}

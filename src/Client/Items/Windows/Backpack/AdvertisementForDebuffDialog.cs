/*
 * Explains the active hunger and thirst debuffs and clears them after an advert. OnShow picks the
 * texts by which debuffs are active and fills one info row for each through Explain. Confirming
 * closes over the current digestion and asks the ads manager for an advert, whose callback,
 * ApplyAdReward, resets the matching food slots.
 */
using Murvel.Client.Interface;
using Murvel.Model.Characters;
using Murvel.Model.Interface;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Factories;

namespace Murvel.Client.Items;

/// <summary>Offers to end hunger and thirst for an advert.</summary>
[TypeKey<DialogController>("advertisement_for_debuff")]
public sealed class AdvertisementForDebuffDialog : ModalDialogController
{
    [Authored] private Button _closeButton;
    [Authored] private Text _title;
    [Authored] private Text _description;
    [Authored] private StatusBarTooltipItemController _hungerInfo;
    [Authored] private StatusBarTooltipItemController _thirstInfo;

    private DigestionModel Digestion => _manager.RunningPlayer.Character.Digestion;

    protected override void OnInit() => Listen(_closeButton, nameof(Button.Clicked), () =>
    {
        _manager.SoundManager.PlayClickSound();
        CallBackgroundButtonClick();
    });

    protected override void OnShow()
    {
        // A debuff that is missing counts as inactive, just like one that is there but not active.
        var (isHungry, isThirsty) = (Digestion.Hunger is { IsActive: true }, Digestion.Thirst is { IsActive: true });
        (_title.Term, _description.Term) = (isHungry, isThirsty) switch
        {
            (true, true) => ("ui_rewarded_video_no_hunger_no_thirst_title", "ui_rewarded_video_no_hunger_no_thirst_text"),
            (true, false) => ("ui_rewarded_video_no_hunger_title", "ui_rewarded_video_no_hunger_text"),
            _ => ("ui_rewarded_video_no_thirst_title", "ui_rewarded_video_no_thirst_text"),
        };
        // The separator stands between the two rows, so hunger has one only when thirst is active
        // as well.
        Explain(Digestion.Hunger, _hungerInfo, showSeparator: isThirsty);
        Explain(Digestion.Thirst, _thirstInfo, showSeparator: false);
    }

    protected override void OnHide()
    {
        _hungerInfo.Hide();
        _thirstInfo.Hide();
    }

    /// <summary>
    /// Only the first tooltip row of the debuff is shown. With no debuff, or one that yields no
    /// rows, the view is switched off and not set up.
    /// </summary>
    private void Explain(FoodDebuffModel? debuff, StatusBarTooltipItemController view, bool showSeparator)
    {
        var rows = new List<StatusBarTooltipItemModel>();
        if (debuff is not null)
            new FoodDebuffStatusBarItem(debuff, _manager.RunningWorld).GetTooltipItems(rows);
        view.Owner.SetActive(rows.Count > 0);
        if (rows.Count > 0)
            view.Setup(rows[0], showSeparator);
    }

    protected override void OnConfirmButtonClick()
    {
        // Taken now and captured by the callback, so the reward goes to the character who
        // confirmed, even if another is running by the time the advert ends.
        var digestion = Digestion;
        base.OnConfirmButtonClick();
        var placement = _manager.RunningPlayer.AdsSystemModel.HungerThirstAdModel.PlacementId;
        _manager.AdsManager.ShowAdOrOffer("", placement, null, () => ApplyAdReward(digestion), serverValidate: false);
    }

    private static void ApplyAdReward(DigestionModel digestion)
    {
        // Which debuffs end is decided when the advert is over, not when it was asked for. ToList
        // fixes the tags before the first Reset; a lazy query would be run again for each slot,
        // after earlier resets may have changed what is active.
        var tags = digestion.Debuffs.Where(static debuff => debuff.IsActive).Select(static debuff => debuff.Description.SlotTag).ToList();
        foreach (var slot in digestion.Slots.Where(slot => tags.Contains(slot.Description.Tag)))
            slot.Reset();
    }
}

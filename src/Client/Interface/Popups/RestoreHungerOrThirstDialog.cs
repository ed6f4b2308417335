/*
 * Confirming starts an advert, and the base confirm handler runs only from the callback OnWatched;
 * the cancel button just hides the window.
 */
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Factories;

namespace Murvel.Client.Interface;

/// <summary>Offers an advert for a meal. It stays open until one was watched.</summary>
[TypeKey<DialogController>("restore_hunger_or_thirst")]
public sealed class RestoreHungerOrThirstDialog : NoticeDialog
{
    [Authored] private Button _cancelButton;

    protected override void OnInit() => Listen(_cancelButton, nameof(Button.Clicked), Hide);

    protected override void OnConfirmButtonClick()
    {
        // Without a player or an advert model the click does nothing, and the window stays as it
        // is.
        if (_manager.Player?.AdsSystemModel.HungerThirstAdModel is not { } advert)
            return;
        _manager.AdsManager.ShowAdOrOffer("", advert.PlacementId, null, OnWatched, serverValidate: false);

        void OnWatched()
        {
            advert.AddShow();
            base.OnConfirmButtonClick();
        }
    }
}

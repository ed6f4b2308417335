using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>Offers an advert for a meal. It stays open until one was watched.</summary>
public sealed class RestoreHungerOrThirstDialog : NoticeDialog
{
    [Authored] private Button _cancelButton;

    public override string DialogId => "restore_hunger_or_thirst";

    protected override void OnInit() => Listen(_cancelButton, nameof(Button.Clicked), Hide);

    protected override void OnConfirmButtonClick()
    {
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

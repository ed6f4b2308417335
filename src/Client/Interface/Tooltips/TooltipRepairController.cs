/*
 * Shows a repair offer's button and counts down its time. Init connects the click, and Setup then
 * swaps the pack that the click opens.
 */
using System.Collections;
using Murvel.Client.Core;
using Murvel.Model.Interface;
using Murvel.Model.Shop;
using Murvel.Platform.Routines;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>The button of an offer to repair an item, for as long as the offer lasts.</summary>
public sealed class TooltipRepairController : ControllerBase
{
    [Authored] private Button _repairButton;
    [Authored] private Text? _timer;

    private ShopV2PackModel? _pack;

    /// <summary>
    /// The handler reads _pack at the moment of the click, so one listener serves each later offer.
    /// </summary>
    public void Init(GameManager manager) =>
        Listen(_repairButton, nameof(Button.Clicked), () => manager.ShowPack(_pack, "special_offer", "tooltip_click"));

    /// <summary>Null hides it.</summary>
    public void Setup(TooltipRepairOfferModel? model)
    {
        _pack = model?.PackModel;
        // A count-down left from the last offer would otherwise hide the button of the new one.
        StopAll();
        Owner.SetActive(_pack is not null);
        // A pack with no time left to count stays visible without a count-down.
        if (_pack is not null && _pack.GetExpiringTime() > 0)
            Run(CountDown(_pack));
    }

    private IEnumerator CountDown(ShopV2PackModel pack)
    {
        // The label is written before the first wait, so it doesn't show an old time for a second.
        do
        {
            _timer?.SetTimePeriod(pack.GetExpiringTime());
            yield return Wait.Seconds(1);
        }
        while (pack.IsActive);

        Owner.SetActive(false);
    }
}

using Murvel.Client.Interface;
using Murvel.Platform.Templates;
using Murvel.Shared.Factories;

namespace Murvel.Client.Shop;

/// <summary>A wheel that is spun once at a time. If that costs tokens, it shows how many the player has.</summary>
[TypeKey<DialogController>(SingleFortuneWheelDialog.Id)]
public sealed class SingleFortuneWheelDialog : FortuneWheelDialog
{
    public const string Id = "fortune_wheel";

    [Authored] private FortuneWheelCurrencyController? _tokens;

    protected override void OnInit()
    {
        base.OnInit();
        _tokens?.Init(_manager);
    }

    protected override void OnShow()
    {
        base.OnShow();
        _tokens?.Show(Model);
    }
}

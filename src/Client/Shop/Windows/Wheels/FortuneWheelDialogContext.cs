using Murvel.Client.Interface;
using Murvel.Model.Shop;

namespace Murvel.Client.Shop;

/// <summary>Opens a wheel of fortune, in the window that suits it.</summary>
public sealed class FortuneWheelDialogContext(FortuneWheelModel? model)
    : DialogContext(model is { MultiSpinEnabled: true } ? MultiFortuneWheelDialog.Id : SingleFortuneWheelDialog.Id)
{
    public FortuneWheelModel? Model => model;
}

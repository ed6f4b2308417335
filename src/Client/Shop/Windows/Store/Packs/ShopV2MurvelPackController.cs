using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Interface;
using Murvel.Model.Shop;
using Murvel.Platform.Templates;

namespace Murvel.Client.Shop;

/// <summary>The card of one pet, with all that there is to know of it.</summary>
public sealed class ShopV2MurvelPackController : ShopV2SinglePackController
{
    [Authored] private PetDetailsPanelController _petPanel;

    public override ShopV2PackType Type => ShopV2PackType.Murvel;

    public override void Init(GameManager manager)
    {
        base.Init(manager);
        _petPanel.Init(manager);
    }

    public override void Setup(ShopV2PackModel pack, ShopV2AnalyticsContext analyticsContext)
    {
        base.Setup(pack, analyticsContext);
        if (pack.GetPotentialItems().FirstOrDefault(static item => item.IsVisible)?.GetTooltip() is not PetPresetTooltipModel pet)
            return;
        _petPanel.SetPet(pet);
        _petPanel.Show();
    }

    public override void Hide()
    {
        _petPanel.Hide();
        base.Hide();
    }

    public override void Dispose()
    {
        _petPanel.Dispose();
        base.Dispose();
    }
}

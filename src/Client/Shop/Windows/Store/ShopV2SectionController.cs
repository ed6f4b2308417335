using Murvel.Client.Core;
using Murvel.Model.Shop;
using Murvel.Platform.Templates;

namespace Murvel.Client.Shop;

/// <summary>A row of packs under a heading.</summary>
public sealed class ShopV2SectionController : ControllerBase
{
    [Authored] private ShopV2PacksListController _packsList;
    [Authored] private ShopV2SectionHeaderController _sectionHeader;

    /// <summary>The type of the sections that it shows; empty for those that name none.</summary>
    public string SectionType { get; set; } = "";

    public void Init(GameManager manager) => _packsList.Init(manager);

    public void Dispose() => _packsList.Dispose();

    public void UpdateContent(List<ShopV2PackModel> packs, ShopV2PacksListAnalyticsContext source, ShopV2SectionDescription section)
    {
        Owner.SetActive(true);
        _sectionHeader.Setup(section);
        _packsList.UpdateContent(packs, source);
    }

    public void Hide()
    {
        _packsList.OnHide();
        Owner.SetActive(false);
    }
}

using Murvel.Client.Core;
using Murvel.Model.Shop;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Shop;

/// <summary>A row of packs under a heading.</summary>
public sealed class ShopV2SectionController : ControllerBase
{
    /// <summary>Canvas units by which a murvel's picture stands out of its card.</summary>
    private const float MurvelOverhang = 370;

    [Authored] private ShopV2PacksListController _packsList;
    [Authored] private ShopV2SectionHeaderController _sectionHeader;

    /// <summary>A row with a murvel's card is built from its end, so that each card lies over the next.</summary>
    [Authored] private bool _reversePacksOrder;
    [Authored] private LayoutGroup? _horizontalLayoutGroup;

    /// <summary>The type of the sections that it shows; empty for those that name none.</summary>
    public string SectionType { get; set; } = "";

    public void Init(GameManager manager) => _packsList.Init(manager);

    public void Dispose() => _packsList.Dispose();

    public void UpdateContent(List<ShopV2PackModel> packs, ShopV2PacksListAnalyticsContext source, ShopV2SectionDescription section)
    {
        Owner.SetActive(true);
        _sectionHeader.Setup(section);
        Arrange(packs);
        _packsList.UpdateContent(packs, source);
    }

    public void Hide()
    {
        _packsList.OnHide();
        Owner.SetActive(false);
    }

    private void Arrange(List<ShopV2PackModel> packs)
    {
        if (_horizontalLayoutGroup is not { } row)
            return;
        row.Reversed = _reversePacksOrder && packs.Exists(IsMurvel);
        if (row.Reversed)
            packs.Reverse();
        row.Padding = row.Padding with { Right = row.Reversed && IsMurvel(packs[0]) ? MurvelOverhang : 0 };

        static bool IsMurvel(ShopV2PackModel pack) => pack.Description.Type == ShopV2PackType.Murvel;
    }
}

/*
 * Fills a heading's text, colour and icon from a section's description and passes the packs on to
 * the list. UpdateContent also switches the row on again after Hide.
 */
namespace Murvel.Client.Ui.Shop;

/// <summary>A row of packs under a heading.</summary>
public sealed class ShopV2SectionController : ControllerBase
{
    [Authored] private ShopV2PacksListController _packsList;
    [Authored] private Text _headerText;
    [Authored] private Image _icon;

    public void Init(GameManager manager) => _packsList.Init(manager);

    public void Dispose() => _packsList.Dispose();

    public void UpdateContent(List<ShopV2PackModel> packs, ShopV2PacksListAnalyticsContext source, ShopV2SectionDescription section)
    {
        Owner.SetActive(true);
        _headerText.SetTerm(section.HeaderText);
        _headerText.Color = Stage.Ui.Theme.Color(section.HeaderType == ShopV2SectionHeaderType.Special ? "accent" : "muted");
        _icon.ShowSprite(section.HeaderIcon);
        _packsList.UpdateContent(packs, source);
    }

    public void Hide()
    {
        // The list hears of it before the row is switched off, not after.
        _packsList.OnHide();
        Owner.SetActive(false);
    }
}

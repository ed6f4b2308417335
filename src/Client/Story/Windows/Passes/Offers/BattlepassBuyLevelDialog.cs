/*
 * Fills the cards with level bundles from the shop references, then opens the window. OnInit must
 * have run before Show fills them, because a card's Setup needs the list that its Init creates.
 */
using Murvel.Client.Interface;
using Murvel.Model.Story;
using Murvel.Platform.Templates;
using Murvel.Shared.Factories;

namespace Murvel.Client.Story;

/// <summary>Sells levels of a season, in three bundles.</summary>
[TypeKey<DialogController>("battlepass_buy_level")]
public sealed class BattlepassBuyLevelDialog : ModalDialogController
{
    /// <summary>
    /// Matched to the cards by position and used as keys in the references, so order and spelling
    /// both matter. A card beyond the third would be left without a bundle.
    /// </summary>
    private static readonly string[] BundleIds = ["1", "5", "10"];

    [Authored] private BattlepassBuyLevelItem[] _buyLevelItems;

    public void Show(BattlepassModel battlepassModel)
    {
        foreach (var (card, id) in _buyLevelItems.Zip(BundleIds))
            card.Setup(new(_manager, battlepassModel, _manager.RunningWorld.References.ShopV2BattlepassLevelup[id]));
        Show();
    }

    protected override void OnInit()
    {
        foreach (var card in _buyLevelItems)
            card.Init(_manager);
    }

    protected override void OnShow()
    {
    }

    protected override void OnHide()
    {
    }
}

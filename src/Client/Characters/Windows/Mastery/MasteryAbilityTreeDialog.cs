/*
 * Keeps one selected ability and redraws the dialog from it in Select. A click on an ability comes
 * up through its element's panel and the list to Select, which refills the element panels and sets
 * up the upgrade panel; the tree button selects null, which means the overview. While the dialog
 * is shown, changes of the abilities or wallets call Select again with the same ability, so
 * levels, dimming and prices follow the model.
 */
using Murvel.Client.Interface;
using Murvel.Model.Characters;
using Murvel.Model.Shop;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Factories;

namespace Murvel.Client.Characters;

/// <summary>The abilities that strengthen all pets of an element, and the panel that raises them.</summary>
[TypeKey<DialogController>(MasteryAbilityTreeDialog.Id)]
public sealed class MasteryAbilityTreeDialog : DialogPanelController
{
    public const string Id = "mastery_ability_tree";

    [Authored] private MasteryAbilityTreeAbilityUpgradePanel _abilityUpgradePanel;
    [Authored] private SceneObject _elementsRoot;
    [Authored] private MasteryAbilityTreeElementPanel _elementPrefab;
    [Authored] private Button _treeButton;
    [Authored] private SceneObject _treeButtonMark;
    [Authored] private CurrencyController _currencyController;

    private SelectableUiList<MasteryAbilityTreeElementPanel, MasteryAbilityDescription> _abilityItemPanels = null!;
    /// <summary>
    /// Remembered so that a change in the model can redraw the dialog without losing the selection.
    /// </summary>
    private MasteryAbilityDescription? _selected;

    protected override void OnInit()
    {
        _abilityUpgradePanel.Init(_manager);
        _currencyController.Init(_manager);
        _abilityItemPanels = new(_elementPrefab, _elementsRoot, _manager);
        Listen(_abilityItemPanels, nameof(_abilityItemPanels.Selected), Select);
        Listen(_treeButton, nameof(Button.Clicked), () => Select(null));
    }

    protected override void OnDispose()
    {
        _abilityItemPanels.Dispose();
        _currencyController.Dispose();
        _abilityUpgradePanel.Dispose();
    }

    protected override void OnShow()
    {
        // The dialog opens on the overview, even if an ability was selected when it was last
        // closed.
        Select(null);
        _currencyController.Show();
        ListenWhileShown(_manager.RunningPlayer.MasteryAbilities, nameof(MasteryAbilitiesModel.Changed), () => Select(_selected));
        // Gold is part of the price, so a changed balance can block or free the upgrade button.
        ListenWhileShown(_manager.RunningWorld.ServerWallets, nameof(ServerWalletsModel.OnChange), () => Select(_selected));
    }

    protected override void OnHide() => _currencyController.Hide();

    private void Select(MasteryAbilityDescription? ability)
    {
        _selected = ability;
        // All the panels are refilled, not just the one that holds the ability, because the frame
        // must also vanish from the item selected before.
        _abilityItemPanels.Fill(
            _manager.RunningWorld.References.MasteringSystem.ElementAbilities,
            (panel, element) => panel.Show(element.Key, element.Value, ability));
        _abilityUpgradePanel.Setup(ability);
        _treeButtonMark.SetActive(ability is null);
    }
}

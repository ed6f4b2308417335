/*
 * Fills the tooltip of a piece of gear from a TooltipModel. The base class fills the rarity, the
 * rows and the repair offer first and then calls Build, which sets the header and the main stat
 * and picks one of two ways to show durability. A DurabilityInventoryStack brings its own current
 * and maximum values, while for other models a value is worked out from the item's description.
 * Both ways end in UpdateDurability, and Hide detaches the stack again.
 */
using Murvel.Client.Items;
using Murvel.Model.Core;
using Murvel.Model.Interface;
using Murvel.Model.Items;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>The tooltip of gear: its main stat and its durability stand out, compared with what the player wears.</summary>
public sealed class EquipTooltipController : ItemTooltipView
{
    [Authored] private Image _icon;
    [Authored] private Image _elementIcon;
    [Authored] private Image _rateIcon;
    [Authored] private CellRarityController _backgroundRarityController;
    [Authored] private SceneObject _statPanel;
    [Authored] private Text _statLabel;
    [Authored] private Text _statValue;
    [Authored] private EqualityArrows _statArrows;
    [Authored] private SceneObject _durabilityPanel;
    [Authored] private InventoryCellDurabilityController _durabilityController;
    [Authored] private Text _durabilityAmount;
    [Authored] private Text _maxDurabilityAmount;
    [Authored] private EqualityArrows _durabilityArrows;

    /// <summary>
    /// Init of the base class calls this too, so it also runs before any model has been built.
    /// </summary>
    public override void Hide()
    {
        base.Hide();
        _durabilityController.SetStack(null);
    }

    /// <summary>
    /// The caption is shown as written, whatever dontCapsHeader says.
    /// </summary>
    protected override void Build(TooltipModel model, bool dontCapsHeader)
    {
        _caption.SetLocalizedText(model.Caption);
        _tierText.SetNumber(model.StackDescription?.GetTier(World.Player.BattlepassLevel) ?? 0);
        _icon.ShowSprite(model.StackDescription?.Sprite);
        _elementIcon.ShowSprite(model.ElementSprite);
        _backgroundRarityController.Setup(model.Rarity);

        // The panel needs a label, and is also left out when a description is the only row. The
        // pattern matches a list of exactly one, so a description with a second row keeps the
        // panel.
        _statPanel.SetActive(model.TooltipStatLabelTerm.Length > 0
            && model.Items.Values is not [TooltipProperty { StatType: TooltipStatPropertyType.Description }]);
        _statLabel.SetTerm(model.TooltipStatLabelTerm);
        _statValue.SetLocalizedText(model.FormatStatValue());
        _statLabel.Color = _statValue.Color = ItemColors.Of(model.TooltipStatRelation);
        _statArrows.UpdateRelation(model.TooltipStatRelation);

        if (model.Stack is DurabilityInventoryStack stack)
            ShowDurability(model, stack);
        else
            ShowNewDurability(model);
    }

    private void ShowDurability(TooltipModel model, DurabilityInventoryStack stack)
    {
        _rateIcon.ShowSprite(stack.Rating?.TooltipIcon);
        // The player's experiment decides what is compared: the durability that is left, or the
        // maximum.
        var relation = ComparesWear ? model.GetDurabilityStatRelation(stack) : model.GetMaxDurabilityStatRelation(stack);
        UpdateDurability(model, stack.Durability, stack.MaxDurability, relation);
        _durabilityController.SetStack(stack);
    }

    /// <summary>Of an item that doesn't exist yet.</summary>
    private void ShowNewDurability(TooltipModel model)
    {
        var item = model.StackDescription;
        // A rating is calculated from the flucts, so without them no rating icon is passed on.
        _rateIcon.ShowSprite(model.Flucts is null ? null : item?.CalculateRating(model.Flucts, World)?.TooltipIcon);
        // Covers a missing description as well as an item without this stat; either way there is
        // no durability to show.
        if (item?.Stats.GetValueOrDefault(DurabilityInventoryStack.MaxDurabilityStatName) is not { } stat)
        {
            _durabilityPanel.SetActive(false);
            return;
        }

        // The cast drops the fraction, so 99.8 becomes 99. A stat without a fluct counts as 0.
        var durability = (int)stat.GetClampedLevelValue(model.ItemLevel, model.Flucts?.GetValueOrDefault(stat.Id) ?? 0);
        var relation = ComparesWear ? model.GetDurabilityStatRelation(durability) : model.GetMaxDurabilityStatRelation(durability);
        // A new item is unworn, so one number serves as both current and maximum.
        UpdateDurability(model, durability, durability, relation);
        _durabilityController.SetStackDescription(item);
    }

    private bool ComparesWear => World.Player.Experiments.DurabilityTooltipStatRelation;

    private void UpdateDurability(TooltipModel model, int current, int maximum, TooltipPropertyRelation relation)
    {
        _durabilityPanel.SetActive(true);
        _durabilityAmount.SetNumber(current);
        _durabilityAmount.Color = ItemColors.Of(relation);
        // Takes the colour of the relation but keeps the label's own opacity.
        _maxDurabilityAmount.Color = ItemColors.Of(relation) with { A = _maxDurabilityAmount.Color.A };
        _durabilityArrows.UpdateRelation(relation);
        // A stack at 40 of 60 reads "40" and "/ 60"; from the shop only the first number stays.
        _maxDurabilityAmount.Value = model.IsFromShop ? "" : $"/ {maximum}";
    }
}

/*
 * Shows a sprite, an amount and one of two backgrounds, and builds a tooltip from the content that
 * the caller has set. The Init with a sprite empties the cell first, so content and amount have to
 * be set after it. Reset drops the content but keeps the manager, through which GetTooltipModel
 * finds the world; without a manager or a world there is no tooltip.
 */
using Murvel.Client.Core;
using Murvel.Model.Challenges;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Interface;
using Murvel.Model.Items;
using Murvel.Model.Shop;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Interface;

/// <summary>A cell with the picture of an item and how many there are. Whichever of its contents is set gives the tooltip.</summary>
public sealed class CellItemView : ControllerBase, ITooltipInfoProvider, IInstantiableUiElement
{
    [Authored] private Image _icon;
    [Authored] private Text? _amount;
    [Authored] private Image? _background;
    [Authored] private Image? _disabledBackground;
    [Authored] private Color _disabledTint = Color.White;

    private GameManager? _manager;

    [NotAuthored] public string? ItemId { get; set; }

    /// <summary>Of the item with <see cref="ItemId"/>, by the stat's id; so are the fluctuations.</summary>
    [NotAuthored] public IReadOnlyDictionary<string, float>? Stats { get; set; }

    [NotAuthored] public IReadOnlyDictionary<string, float>? Flucts { get; set; }

    [NotAuthored] public RecipeDescription? Recipe { get; set; }

    [NotAuthored] public SingleRewardInfo? RewardInfo { get; set; }

    [NotAuthored] public IInventoryStack? Stack { get; set; }

    [NotAuthored] public ShopV2InboxItem? ShopInboxItem { get; set; }

    [NotAuthored] public LadderRewardViewDescription? LadderRewardView { get; set; }

    /// <summary>
    /// Gives only the manager that tooltips need and leaves picture and content as they are.
    /// </summary>
    public void Init(GameManager manager) => _manager = manager;

    public void Dispose() => _manager = null;

    /// <summary>Forgets what it showed; set the new content afterwards.</summary>
    public void Init(GameManager manager, string spriteId, bool isEnabled = true)
    {
        // A cell used again would otherwise keep the amount of its last item, and a leftover stack
        // would win the tooltip over a new item id.
        Reset();
        _manager = manager;
        _icon.Enabled = true;
        _icon.Sprite = Stage.Assets.GetSprite(spriteId);
        _icon.Color = isEnabled ? Color.White : _disabledTint;
        SetBackground(isEnabled);
        Owner.SetActive(true);
    }

    /// <summary>An empty cell.</summary>
    public void Reset()
    {
        (ItemId, Stats, Flucts, Recipe, RewardInfo, Stack, ShopInboxItem, LadderRewardView) =
            (null, null, null, null, null, null, null, null);
        _icon.Enabled = false;
        SetFormattedAmount("");
        SetBackground(isEnabled: false);
    }

    /// <summary>0 shows no number.</summary>
    public void SetAmount(int amount) => SetFormattedAmount(amount == 0 ? "" : amount.ToStringLookup());

    /// <summary>
    /// A cell without a text field ignores the amount.
    /// </summary>
    public void SetFormattedAmount(string amount) => _amount?.Value = amount;

    /// <summary>
    /// The first arm that matches wins, so a cell with both a stack and an item id is described by
    /// its stack. An id without stats gets the plain item tooltip; any dictionary, even one with no
    /// entries, leads to the one with stats. Fluctuations count only together with stats, and an
    /// empty id gives no tooltip.
    /// </summary>
    public ITooltipModel? GetTooltipModel() => _manager?.World is not { } world ? null : this switch
    {
        { LadderRewardView: { } view } => LadderTooltipBuilder.BuildTooltip(world, view),
        { Stack: { } stack } => TooltipModel.BuildFromStack(stack, world),
        { ShopInboxItem: { } item } => TooltipModel.BuildFromShopInboxItem(item, world),
        { Recipe: { } recipe } => TooltipModel.BuildFromRecipe(recipe, world.Player.Recipes.GetRecipeLevel(recipe.Id), null, world),
        { RewardInfo: { } reward } => TooltipModel.BuildFromSingleRewardInfo(reward, world),
        { ItemId: { Length: > 0 } id, Stats: null } => TooltipModel.BuildFromId(id, world),
        { ItemId: { Length: > 0 } id } => TooltipModel.BuildFromStackIdAndStats(id, Stats, Flucts, world),
        _ => null,
    };

    private void SetBackground(bool isEnabled)
    {
        // The two are opposites, so an empty cell shows the disabled background. Either may be
        // absent.
        _background?.Enabled = isEnabled;
        _disabledBackground?.Enabled = !isEnabled;
    }
}

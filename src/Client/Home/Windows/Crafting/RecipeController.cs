/*
 * Shows what a subject gives and what it costs. Init comes first, then OnShow, then SetWorkbench
 * if one counts, and then one of the other Set methods. These wrap their input in a Subject and
 * pass it to Show, which stores it and refreshes description, price and electricity; UpdateMisc
 * then fills title, picture, rarity and tier. Changes in storage, equipment or inbox only set a
 * flag, and OnLateUpdate shows the same Subject again. OnHide ends the listeners and forgets the
 * state.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Interface;
using Murvel.Model.Items;
using Murvel.Model.Shop;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Data;

namespace Murvel.Client.Home;

/// <summary>What a recipe, a technology, an egg or a trader's lot gives, and what it costs.</summary>
public sealed partial class RecipeController : ControllerBase
{
    [Authored] private CellRarityController _backgroundRarityView;
    [Authored] private TooltipRarityController _rarityController;
    [Authored] private Image _icon;
    [Authored] private SceneObject _lockIcon;
    [Authored] private Text _title;
    [Authored] private Text _tierText;
    [Authored] private Text _quantityText;
    [Authored] private SceneObject _commonRoot;
    [Authored] private SceneObject _resourcesPanel;
    [Authored] private CostListController _costs;
    [Authored] private SceneObject _electricityInfoRoot;
    [Authored] private Text _electricityConsumptionText;

    // Not ended with the object: windows switch the panel off while nothing is selected.
    private readonly Subscriptions _listeners = new();
    private GameManager _manager = null!;
    /// <summary>
    /// Null while hidden; the costs then have no storage to be counted against and their panel
    /// stays off.
    /// </summary>
    private IBuilderModel? _builder;
    private WorkbenchBuildingModel? _wbBuilding;
    /// <summary>
    /// An empty Subject, not null, stands for nothing shown, so its properties can be read without
    /// a check.
    /// </summary>
    private Subject _shown = new();
    private bool _isStale;

    public Image Icon => _icon;

    private World World => _manager.RunningWorld;

    private int BpLevel => World.Player.BattlepassLevel;

    public void Init(GameManager manager) => _manager = manager;

    /// <param name="builder">Its storage is counted against the costs.</param>
    public void OnShow(IBuilderModel builder)
    {
        // Keeps a second OnShow from doubling the listeners. It also clears the workbench, so
        // SetWorkbench must be called after OnShow.
        OnHide();
        _builder = builder;
        _listeners.Add(builder.StorageInventories, nameof(StorageInventories.InventoriesChanged), MarkStale);
        // The stock of a pet is read from the home builder, whichever builder was passed in.
        // Should both be the same, the flag is merely set twice.
        _listeners.Add(World.GlobalMap.HomeBuilder?.StorageInventories, nameof(StorageInventories.InventoriesChanged), MarkStale);
        _listeners.Add(World.Player.Character.Equip, nameof(IInventories.InventoryChanged), (IInventories _) => MarkStale());
        _listeners.Add(World.Player.ShopInbox, nameof(ShopV2Inbox.Changed), MarkStale);
    }

    public void OnHide()
    {
        _listeners.End();
        (_builder, _wbBuilding, _shown, _isStale) = (null, null, new(), false);
    }

    /// <summary>The workbench whose speed, power and field size count for what is shown next.</summary>
    public void SetWorkbench(WorkbenchBuildingModel? building) => _wbBuilding = building;

    /// <param name="recipe">Null leaves the panel as it is.</param>
    /// <param name="isDiffMode">Shows the next level and what it adds.</param>
    /// <param name="isWorkbenchMode">Doesn't name the workbench that makes it.</param>
    /// <param name="isLocked">Puts a lock on the picture.</param>
    public void SetRecipe(RecipeDescription? recipe, bool isDiffMode = false, bool isWorkbenchMode = false, bool isLocked = false)
    {
        // Comes before UpdateMisc, which reads the new subject. With a null recipe the title,
        // picture and property groups stay, while the costs panel is switched off.
        Show(new() { Recipe = recipe, IsDiffMode = isDiffMode, IsWorkbenchMode = isWorkbenchMode });
        if (recipe is null)
            return;
        var item = World.References.InventoryStacks[recipe.ResultId];
        UpdateMisc(item, item.GetName(BpLevel).ToLocalized(), recipe.ResultAmount);
        // Must follow UpdateMisc, which switches the lock off.
        _lockIcon.SetActive(isLocked);
    }

    /// <summary>
    /// Properties and costs come from the recipe, but picture, name, rarity and tier from the
    /// technology itself.
    /// </summary>
    public void SetTechnology(TechnologyDescription technology)
    {
        Show(new() { Recipe = technology.Recipe });
        UpdateMisc(
            technology.Icon, technology.GetLocalizedName(World), technology.Recipe.ResultAmount, (Rarity)technology.Rarity,
            technology.ShowingTier);
    }

    public void SetEgg(InventoryStackDescription egg)
    {
        // The first recipe that results in this egg supplies the properties; if there is none, the
        // groups aren't refilled. IsEgg keeps its ingredients from being shown as a price.
        Show(new() { Recipe = World.References.Recipes.Values.FirstOrDefault(recipe => recipe.ResultId == egg.Id), IsEgg = true });
        UpdateMisc(egg, TooltipModel.BuildFromId(egg.Id, World).Caption, 1);
    }

    public void SetTraderLot(ITraderLotModel lot)
    {
        Show(new() { TraderLot = lot });
        var item = World.References.InventoryStacks.GetValueOrDefault(lot.ResultStackId);
        var gold = World.References.ResourceViewDescriptions["gold"];
        // A result that is no known stack is shown as gold: its icon and name, RewardGold as the
        // count, and tier 0, which hides the tier text.
        var (sprite, name) = item is null ? (gold.Icon, gold.Name) : (item.Sprite, item.GetName(BpLevel));
        UpdateMisc(sprite, name.ToLocalized(), item is null ? lot.RewardGold : lot.ResultAmount, Rarity.Common, item?.GetTier(BpLevel) ?? 0);
    }

    /// <summary>
    /// Several changes before this call cost one refresh, since Show clears the flag. Title and
    /// picture aren't redone.
    /// </summary>
    protected override void OnLateUpdate()
    {
        if (_isStale)
            Show(_shown);
    }

    protected override void OnDestroy() => _listeners.End();

    private void MarkStale() => _isStale = true;

    private void Show(Subject subject)
    {
        (_shown, _isStale) = (subject, false);
        UpdateDescription();
        UpdatePriceView();
        UpdateElectricityInfo();
    }

    private void UpdateMisc(InventoryStackDescription item, string name, int count) =>
        UpdateMisc(item.Sprite, name, count, item.GetRarity(BpLevel), item.GetTier(BpLevel));

    private void UpdateMisc(string sprite, string name, int count, Rarity rarity, int tier)
    {
        _commonRoot.SetActive(_shown.TraderLot is null);
        _lockIcon.SetActive(false);
        // A count of 1 or less shows the bare name; 3 adds the count text.
        _title.SetLocalizedText(count > 1 ? $"{name} {"trader_pack_count".ToLocalized(count)}" : name);
        _backgroundRarityView.Setup(rarity);
        _rarityController.Setup(rarity);
        _tierText.ShowText(tier > 0 ? "ui_tooltip_tier".ToLocalized(tier) : null);
        _icon.SetSprite(sprite);
    }

    /// <summary>
    /// For a field recipe at a field workbench the amount asked of each ingredient is the field's
    /// cap, not the recipe's own: with a cap of 12 and 5 seeds the row reads 5 and 12, yet counts
    /// as enough. The egg case stands first, because an egg may have a recipe too and would match a
    /// later one.
    /// </summary>
    private void UpdatePriceView()
    {
        var isField = _shown.Recipe is { RecipeType: RecipeType.Field };
        IEnumerable<KeyValuePair<string, int>> price = _shown switch
        {
            { IsEgg: true } => [],
            { Recipe: { } recipe } when isField && _wbBuilding?.Workbench is FieldWorkbench field =>
                recipe.Ingredients.Keys.Select(seed => KeyValuePair.Create(seed, field.GetFieldSimultaneousCap(recipe.Id))),
            { Recipe: { } recipe } => recipe.Ingredients,
            _ => _shown.TraderLot?.PriceStacks.AsEnumerable() ?? [],
        };
        // An empty price hides the panel, but the list is still filled, so no old costs remain in
        // it.
        _resourcesPanel.SetActive(_builder is not null && price.Any());
        if (_builder is not null)
            _costs.Show(_manager, _builder.StorageInventories, price, enoughIfAny: isField);
    }

    private void UpdateElectricityInfo()
    {
        // The workbench that was set wins; without one, the description of the recipe's producer
        // is looked up. If neither is found, the power is 0 and the block is hidden.
        var workbench = _wbBuilding?.Workbench.Description
            ?? (_shown.Recipe?.ProducedAtWorkbenchBuilding is WorkbenchBuildingDescription producer
                ? World.References.Workbenches.GetValueOrDefault(producer.Workbench)
                : null);
        var power = workbench?.GetRecipePowerConsumption(_shown.Recipe?.Id) ?? 0;
        _electricityInfoRoot.SetActive(power > 0);
        _electricityConsumptionText.SetNumber(power);
    }

    /// <summary>
    /// Holds everything a refresh needs, so that OnLateUpdate can repeat it without the caller.
    /// </summary>
    private sealed record Subject
    {
        public RecipeDescription? Recipe { get; init; }

        public ITraderLotModel? TraderLot { get; init; }

        public bool IsEgg { get; init; }

        public bool IsDiffMode { get; init; }

        public bool IsWorkbenchMode { get; init; }
    }
}

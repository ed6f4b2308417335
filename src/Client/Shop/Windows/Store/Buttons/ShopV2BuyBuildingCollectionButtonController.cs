/*
 * Follows one building's collection and keeps the button and the transaction id up to date with
 * it. Show drops the collection followed before, subscribes to the new one and runs
 * UpdateButtonState, which runs again on each change. A click uses the target and the transaction
 * id stored by then, so Init and Show must come before it.
 */
using Murvel.Client.Core;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Shop;

/// <summary>Offers what a building's collection still lacks as a pack, where there is a store.</summary>
public sealed class ShopV2BuyBuildingCollectionButtonController : ControllerBase
{
    [Authored] private Button _button;
    [Authored] private UiAnimator _buttonAnimator;

    // Not those of the base: what is brought can make it worth showing again.
    private readonly Subscriptions _following = new();
    private GameManager _manager = null!;
    private (BuildingModel Building, BuildingCollection Collection)? _target;
    /// <summary>
    /// Worked out anew on each change of the collection; null or empty hides the button.
    /// </summary>
    private string? _transactionId;

    public void Init(GameManager manager)
    {
        _manager = manager;
        Listen(_button, nameof(Button.Clicked), OnClick);
    }

    /// <param name="collection">Null hides the button.</param>
    public void Show(BuildingModel building, BuildingCollection? collection)
    {
        // Without this, changes of the collection shown earlier would still switch the button for
        // the wrong building.
        _following.End();
        Owner.SetActive(false);
        if (collection is null)
            return;
        _target = (building, collection);
        _following.Add(collection, nameof(collection.Changed), (BuildingCollection _) => UpdateButtonState(building, collection));
        UpdateButtonState(building, collection);
        // Checked after the update, which may have just switched the button on.
        if (IsRunning)
            _buttonAnimator.Play("BlinkOnce");
    }

    /// <summary>
    /// The base doesn't know this subscription, so it has to be ended here.
    /// </summary>
    protected override void OnDestroy() => _following.End();

    private void UpdateButtonState(BuildingModel building, BuildingCollection collection)
    {
        _transactionId = _manager.RunningPlayer.ShopV2Model.BuildingCollections.CalculateCollectionTransactionId(building, collection);
        Owner.SetActive(_transactionId is [_, ..] && CheckIsActive(building.Description, collection));
    }

    private bool CheckIsActive(BuildingDescription design, BuildingCollection collection)
    {
        var world = _manager.RunningWorld;
        // No next tier, or one without construction, counts as a time of 0 and so as instant.
        var isInstant = collection.SkipConstructionTime || (design.NextTier?.Construction?.Time ?? 0) <= 0;
        // A filled collection is still offered while construction takes time: with 600 seconds to
        // build it stays, with 0 there is nothing left to sell.
        return !collection.IsCompleted && !(collection.IsFilled() && isInstant)
            && collection.Description.Recipe is not null && world.Player.BattlepassLevel >= design.BuyRequiredMinBpLevel
            && world.References.ShopV2Packs.GetValueOrDefault(collection.Description.CollectionShopPackId)?.CanBePaid(world) == true
            && CheckRequirement(world, design.BuyRequirementId);
    }

    /// <summary>
    /// An empty id means no requirement, but an id that the design data lacks fails the check.
    /// </summary>
    private static bool CheckRequirement(World world, string buyRequirementId) => buyRequirementId.Length == 0
        || world.References.Requirements.GetValueOrDefault(buyRequirementId)?.Requirement.Check(world.Player, world) == true;

    private void OnClick()
    {
        if (_target is not var (building, collection))
            return;
        var design = collection.Description;
        // If no pack comes back, nothing opens and no click sounds.
        if (_manager.RunningPlayer.ShopV2Model.TryCreateBuildingCollectionPack(
            design.CollectionShopPackId, building.InstanceId, _transactionId) is not { } pack)
            return;
        _manager.ShowPack(pack, "collection", design.Id);
        _manager.SoundManager.PlayClickSound();
    }
}

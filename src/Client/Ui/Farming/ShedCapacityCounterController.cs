/*
 * Shows a shed's output and its lack of food in a pooled counter that follows the building. Take
 * borrows the counter, binds it to the manager and the main camera and attaches it to the shed;
 * Show then draws the given state and can be called for each change. Prepare ends the following.
 */
namespace Murvel.Client.Ui.Farming;

/// <summary>Floats over a shed: how much waits in it, and a warning when its livestock has nothing to eat.</summary>
public sealed class ShedCapacityCounterController : PoolItemController
{
    [Authored] private FollowUi _followUi;
    [Authored] private SceneObject _root;
    [Authored] private SceneObject _warningIconRoot;
    [Authored] private Image _animalIcon;
    [Authored] private Text _counterText;
    [Authored] private Color _normalTextColor;
    [Authored] private Color _redTextColor;

    /// <summary>Borrows one from the cache; disposing gives it back.</summary>
    public static ShedCapacityCounterController? Take(BuildingController shed)
    {
        var ui = shed.BattleController.BattleUiController.Container;
        var counter = shed.Manager.CacheManager.TakeByPath<ShedCapacityCounterController>("@ShedCapacityCounter", ui.HudCanvas.Owner);
        // The cache may yield no counter; these steps are then skipped and the caller gets null.
        counter?.InnerInit(shed.Manager);
        counter?._followUi.Init(shed.Manager, ui.MainCamera);
        counter?._followUi.Follow(shed.Origin, Vector3.UnitY * shed.HudOffset);
        return counter;
    }

    public void Show(ShedWorkbench shed)
    {
        _root.SetActive(!shed.IsDisabled());
        // The pattern needs at least one character, so a null or empty livestock icon falls back
        // to the sprite of the stack that the shed produces.
        _animalIcon.SetSprite(shed.WorkbenchShedView.LivestockIcon is [_, ..] icon ? icon : shed.References.InventoryStacks[shed.ResultStackId].Sprite);
        _counterText.SetLocalizedText("ui_slash_counter".ToLocalized(shed.OutputAmount, shed.ShedMaxCapacity));
        // Changes colour once the shed is full: with a capacity of 10, 9 is still normal and 10 is
        // not.
        _counterText.Color = shed.OutputAmount < shed.ShedMaxCapacity ? _normalTextColor : _redTextColor;
        _warningIconRoot.SetActive(shed.ShedWorkbenchStatus == ShedWorkbenchStatus.NoFood);
    }

    public override void Prepare() => _followUi.Dispose();
}

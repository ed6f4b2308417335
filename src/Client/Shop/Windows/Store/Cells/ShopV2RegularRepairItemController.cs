/*
 * Shows one side of a repair, with isRepaired choosing between the worn and the mended look. Setup
 * fills the picture, bar and rarity at once, but stores the tooltip as a function that runs when
 * it is asked for. Init has to come before Setup, which reads the world from Manager.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Interface;
using Murvel.Model.Items;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Data;

namespace Murvel.Client.Shop;

/// <summary>A worn item as it is, or as it will be after its repair.</summary>
public class ShopV2RegularRepairItemController : ControllerBase, ITooltipInfoProvider
{
    [Authored] private Image _icon;
    [Authored] private ProgressBar _durability;
    [Authored] private CellCommonController _cellCommon;
    [Authored] private SceneObject _brokenCellsRoot;

    /// <summary>
    /// Null until the first Setup, and until then there is no tooltip.
    /// </summary>
    private Func<ITooltipModel?>? _buildTooltip;

    protected GameManager Manager { get; private set; } = null!;

    public void Init(GameManager manager) => Manager = manager;

    /// <param name="data">The item as it was when the repair was offered.</param>
    public virtual void Setup(
        DurabilityInventoryStack? actualStack, DurabilityInventoryStackData data, InventoryStackDescription description, bool isRepaired)
    {
        var world = Manager.RunningWorld;
        _icon.SetSprite(description.Sprite);
        _brokenCellsRoot.SetActive(!isRepaired);
        // A repaired item has a full bar. Otherwise the live stack counts, and the saved data
        // stands in when that stack is null.
        _durability.Value = isRepaired ? 1 : (float)(actualStack?.NormalizedDurability ?? data.Durability);
        _cellCommon.Setup(isRepaired ? description.GetRarity(world.Player.BattlepassLevel) : Rarity.Common);
        // The repaired side uses the saved stats even if the live stack exists.
        _buildTooltip = () => isRepaired || actualStack is null
            ? TooltipModel.BuildFromStackIdAndStats(description.Id, data.Stats, data.Flucts, world)
            : TooltipModel.BuildFromStack(actualStack, world);
    }

    public ITooltipModel? GetTooltipModel() => _buildTooltip?.Invoke();
}

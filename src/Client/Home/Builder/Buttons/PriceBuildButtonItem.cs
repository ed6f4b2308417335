/*
 * Draws one material's icon and needed amount, marks it when the owned amount is smaller, and
 * supplies its tooltip. Setup can be called again on the same item for another material; it keeps
 * the last world and stack id, which GetTooltipModel reads later.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Core;
using Murvel.Model.Interface;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Home;

/// <summary>One material that an upgrade takes. It is red and faint while the base holds too little of it.</summary>
public sealed class PriceBuildButtonItem : ControllerBase, ITooltipInfoProvider
{
    private const float LackingAlpha = 0.85f;

    [Authored] private SceneObject _bgActive;
    [Authored] private SceneObject _bgInactive;
    [Authored] private Image _resourceIcon;
    [Authored] private Text _resourceAmount;
    [Authored] private CanvasGroup _group;
    [Authored] private Color _redColor = new(0.84375f, 0.296875f, 0.18359375f);

    private World? _world;
    private string? _stackId;

    public void Setup(World world, string stackId, int amountNeeded, int amountOwned)
    {
        // Compared before _stackId is overwritten below, so the sprite is looked up only when the
        // material changes.
        if (stackId != _stackId)
            _resourceIcon.ShowSprite(world.References.InventoryStacks[stackId].Sprite);
        (_world, _stackId) = (world, stackId);
        _resourceAmount.ShowNumber(amountNeeded);
        // Equal amounts are enough: 5 of 5 is white at full alpha, 4 of 5 is red at 0.85.
        var hasEnough = amountOwned >= amountNeeded;
        _resourceAmount.Color = hasEnough ? Color.White : _redColor;
        _bgActive.SetActive(hasEnough);
        _bgInactive.SetActive(!hasEnough);
        _group.Alpha = hasEnough ? 1 : LackingAlpha;
    }

    /// <summary>
    /// Null until the first Setup, as there is no material to describe yet.
    /// </summary>
    public ITooltipModel? GetTooltipModel() =>
        _world is null || _stackId is null ? null : TooltipModel.BuildFromRecipeIngredientId(_stackId, _world);
}

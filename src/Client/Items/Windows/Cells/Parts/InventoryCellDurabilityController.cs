/*
 * Shows the durability of one DurabilityInventoryStack as the length and colour of a bar. SetStack
 * moves the event subscription from the former stack to the new one and draws once; after that,
 * DurabilityChanged redraws through Refresh. Other kinds of stack, and null, hide the owner.
 */
using Murvel.Client.Core;
using Murvel.Model.Items;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Items;

/// <summary>The bar that tells how worn an item is.</summary>
public sealed class InventoryCellDurabilityController : ControllerBase
{
    public const float DamagedThreshold = 0.5f;
    public const float CriticalThreshold = 0.2f;

    [Authored] private Image _bar;
    [Authored] private SceneObject? _brokenIcon;
    [Authored] private Color _defaultColor = Color.Parse("#61a17e");
    [Authored] private Color _damagedColor = Color.Parse("#ee8835");
    [Authored] private Color _brokenColor = Color.Parse("#b21a0c");

    private DurabilityInventoryStack? _stack;

    public void SetStack(IInventoryStack? stack)
    {
        // Must come before the field is overwritten, or a reused cell would still be redrawn by
        // its former stack.
        _stack?.DurabilityChanged -= OnDurabilityChanged;
        _stack = stack as DurabilityInventoryStack;
        _stack?.DurabilityChanged += OnDurabilityChanged;
        Owner.SetActive(_stack is not null);
        Refresh(_stack?.NormalizedDurability ?? 1);
    }

    /// <summary>Shows the full bar of a new item.</summary>
    public void SetStackDescription(InventoryStackDescription? description)
    {
        // This ends the subscription and fills the bar to 1, but also hides the owner, so the
        // owner can only be switched on afterwards.
        SetStack(null);
        Owner.SetActive(description is not null);
    }

    protected override void OnDestroy() => _stack?.DurabilityChanged -= OnDurabilityChanged;

    private void OnDurabilityChanged(DurabilityInventoryStack stack, int oldDurability, int newDurability) =>
        Refresh(stack.NormalizedDurability);

    private void Refresh(double share)
    {
        _bar.FillAmount = (float)share;
        // The arms are tried from the top: 0.1 is broken, 0.5 damaged, 0.6 default.
        _bar.Color = share switch
        {
            <= CriticalThreshold => _brokenColor,
            <= DamagedThreshold => _damagedColor,
            _ => _defaultColor,
        };
        _brokenIcon?.SetActive(share <= 0);
    }
}

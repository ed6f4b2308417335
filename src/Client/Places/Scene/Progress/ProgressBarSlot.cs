using System.Numerics;
using Murvel.Platform.Objects;

namespace Murvel.Client.Places;

/// <summary>Holds a progress bar for one owner, and forgets it when it has gone back to its pool by itself.</summary>
/// <param name="battle">The scene.</param>
/// <param name="address">Of the bar's template.</param>
public sealed class ProgressBarSlot(BattleController battle, string address)
{
    /// <summary>Pixels; above a person's head.</summary>
    private static readonly Vector3 UsualOffset = new(0, 130, 0);

    private LootChestProgressBarController? _bar;

    public bool IsShown => _bar is not null;

    /// <inheritdoc cref="LootChestProgressBarController.Show"/>
    public void Show(Transform target, double duration, float scale = 1, Vector3? offset = null, double elapsed = 0, bool inverted = false)
    {
        Hide();
        var ui = battle.BattleUiController.Container;
        _bar = battle.Manager.CacheManager.TakeByPath<LootChestProgressBarController>(address, ui.HudCanvas.Owner);
        _bar?.Init(battle.Manager, ui.MainCamera);
        _bar?.OnReleased += () => _bar = null;
        _bar?.Show(target, duration, scale, offset ?? UsualOffset, elapsed, inverted);
    }

    public void Hide() => _bar?.Dispose();
}

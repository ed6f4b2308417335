using System.Numerics;
using Murvel.Client.Core;
using Murvel.Client.Places;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>Thins the plate of a HUD's box while the player, their enemy or what they look for is behind it. The words stay.</summary>
public sealed class SeeThrough : ControllerBase
{
    /// <summary>Share of the plate's colour that is left.</summary>
    private const float Thin = 0.7f;

    /// <summary>Seconds.</summary>
    private const float FadeTime = 0.3f;

    /// <summary>Metres from the ground to the middle of what is looked for.</summary>
    private const float UsualHeight = 0.8f;

    /// <summary>Share of the screen's height by which it is larger than its middle.</summary>
    private const float Size = 0.06f;

    private Image? _plate;
    private float _fullAlpha;
    private float _share = 1;

    protected override void OnLateUpdate()
    {
        if (GameManager.Instance?.BattleController is not { IsPlaying: true } battle)
            return;
        if (_plate is null)
            (_plate, _fullAlpha) = (Owner.Get<Image>()!, Owner.Get<Image>()!.Color.A);
        var goal = IsInTheWay(battle) ? Thin : 1;
        if (_share == goal)
            return;
        var step = Stage.Time.Delta / FadeTime;
        _share = Math.Clamp(goal, _share - step, _share + step);
        _plate.SetAlpha(_fullAlpha * _share);
    }

    private bool IsInTheWay(BattleController battle)
    {
        var targets = battle.PlayerController.TargetDetection;
        if (Covers(battle, battle.PlayerCharacter.Transform) || (targets.EnemyTarget is { } enemy && enemy.Alive() && Covers(battle, enemy.Transform)))
            return true;
        var followed = battle.PlayerController.PinnedTaskBehaviour?.Followed ?? [];
        for (var i = 0; i < followed.Count; i++)
        {
            if (followed[i].IsPresent() && Covers(battle, followed[i].GetOrigin()))
                return true;
        }

        return false;
    }

    private bool Covers(BattleController battle, Transform thing)
    {
        var seen = battle.BattleUiController.Container.MainCamera.WorldToScreen(thing.Position + new Vector3(0, UsualHeight, 0));
        var (area, size) = (((Rect)Transform).ScreenArea(), new Vector2(Size * Stage.Screen.Height));
        return seen.Z > 0 && Area.Between(area.Min - size, area.Max + size).Contains(seen.AsVector2());
    }
}

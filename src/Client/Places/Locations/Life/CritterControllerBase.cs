using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Client.Core;
using Murvel.Model.Core;
using Murvel.Model.Places;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Places;

/// <summary>
/// Base of the small animals and swarms that are only there to be seen: they have no model, and nothing of them is saved.
/// </summary>
public abstract class CritterControllerBase : LocationDecorController, IMetronomeFollower
{
    /// <summary>The times of day and the weathers in which it is about.</summary>
    [Authored] private DayNightState _dayNightState = DayNightState.Morning | DayNightState.Day | DayNightState.Evening;
    [Authored] private WeatherType _weatherType = WeatherType.Clear;

    /// <summary>Metres at which it takes fright, and seconds until it calms down; each critter varies them by a fifth.</summary>
    [Authored] private float _minDistanceToPlayer = 3;
    [Authored] private float _waitTime = 5;
    [Authored] private string[] _sounds = [];

    private double _stateChangeTime;

    protected bool HasWaited => Stage.Time.Now - _stateChangeTime > _waitTime;

    protected BaseTerrain Ground => BattleController.LocationController.LocationTerrain;

    public override void Init(
        GameManager manager, BattleController battleController, LocationModel location, LocationDecorObjectView view, GenItem? genItem)
    {
        base.Init(manager, battleController, location, view, genItem);
        _minDistanceToPlayer *= Stage.Random.Range(0.8f, 1.2f);
        _waitTime *= Stage.Random.Range(0.8f, 1.2f);
        SetSyncPosition(battleController.LocationGrid.CreateFollowerPosition(this));
    }

    /// <summary>It is in the middle of something, and so goes on while nobody sees it.</summary>
    public virtual bool IsActive() => false;

    /// <summary>It always goes on while nobody sees it.</summary>
    public virtual bool AlwaysVisible() => false;

    /// <summary>Called before each tick.</summary>
    public virtual void AdjustAnimationSpeed()
    {
    }

    public abstract void Tick(Vector3 playerPosition);

    public virtual void SetMetronome(CyclesMetronome? metronome) => BattleController.CrittersManager.SetTicking(this, IsFast(metronome));

    protected bool CheckDayTime() => (_dayNightState & BattleController.Player.DayNightTime.CurrentState) != 0;

    protected bool CheckWeatherType() =>
        (_weatherType & (BattleController.SunLightSystem.LightData?.WeatherEffect ?? WeatherType.Clear)) != 0;

    protected bool IsFast(CyclesMetronome? metronome) => metronome is not null && metronome == GameManager.Engine?.FastMetronome;

    protected bool IsNear(Vector3 playerPosition) => Transform.Position.IsInRange(playerPosition, _minDistanceToPlayer);

    protected void StartWaiting() => _stateChangeTime = Stage.Time.Now;

    protected void PlayFrightSound()
    {
        if (_sounds.Length > 0 && CheckDayTime() && CheckWeatherType())
            GameManager.SoundManager.PlaySound(_sounds[Stage.Random.Next(_sounds.Length)], Transform, is3D: true);
    }
}

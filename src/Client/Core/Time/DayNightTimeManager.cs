using Murvel.Model.Core;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Stages;

namespace Murvel.Client.Core;

/// <summary>The game's time of day as the client sees it, and the temperature that follows from it.</summary>
public sealed class DayNightTimeManager : ManagerBase, IGamePart
{
    /// <summary>Over the share of the day: coldest before dawn, warmest in the afternoon.</summary>
    private readonly Curve _temperatureCurve = new(new CurveKey(0, 0.2f), new CurveKey(0.2f, 0), new CurveKey(0.6f, 1), new CurveKey(1, 0.2f));

    /// <summary>Hours of the game in a second; null while the model keeps the time.</summary>
    private float? _customTimeSpeed;
    private float _customTime;

    /// <summary>Null between two games.</summary>
    public DayNightTimeModel? DayNightTime { get; private set; }

    public void Init(GameManager game) => DayNightTime = game.RunningPlayer.DayNightTime;

    public void Dispose() => DayNightTime = null;

    /// <summary>For developers: lets the day pass at so many hours a second.</summary>
    public void SetEditMode(float speed) => _customTimeSpeed = speed;

    /// <summary>Between the coldest and the warmest of a place; 0 without a game.</summary>
    public int GetTemperature(float min, float max) =>
        DayNightTime is null ? 0 : (int)float.Lerp(min, max, Math.Clamp(_temperatureCurve.At(DayNightTime.DayProgressPercent), 0, 1));

    protected override void OnUpdate()
    {
        if (DayNightTime is null)
            return;

        if (_customTimeSpeed is { } speed)
            DayNightTime.SetCustomTime(_customTime = DayNightTimeModel.Clamp24Hours(_customTime + (speed * Stage.Time.Delta)));
        else
            DayNightTime.ResetCustomTime();
    }
}

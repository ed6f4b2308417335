using Murvel.Client.Core;
using Murvel.Model.Core;
using Murvel.Platform.Ui;

namespace Murvel.Client.Company;

/// <summary>An icon on the map of a replay. Its anchor is the map's centre.</summary>
public abstract class ClanPvPReplayObjectController : ControllerBase
{
    protected ClanPvPReplayPositionCalculator Calculator { get; private set; } = null!;

    protected ITsNow TsNow { get; private set; } = null!;

    public Rect RectTransform => (Rect)Transform;

    protected void Setup(ITsNow tsNow, ClanPvPReplayPositionCalculator calculator) => (TsNow, Calculator) = (tsNow, calculator);
}

using Murvel.Client.Core;
using Murvel.Client.Home;
using Murvel.Model.Core;
using Murvel.Model.Home;

namespace Murvel.Client.Support;

/// <summary>Is about the building at home that has the least time left.</summary>
public abstract class BuildingNotification(string id, GameManager manager, string titleKey, string textKey)
    : Notification(id, manager, titleKey, textKey)
{
    /// <summary>Seconds. Nobody is called back for what is done sooner.</summary>
    protected const double HourThreshold = 3600;

    private BuildingModel? _building;

    public override string GetText() => Format(BuildingName);

    public override TimeSpan GetDelay() => TimeSpan.FromSeconds(_building is null ? 0 : GetTimeLeft(_building) ?? 0);

    protected string BuildingName => _building?.Description.GetNameWithLevel() ?? "";

    protected override bool OnCheck()
    {
        var home = Manager.World!.GlobalMap.GetHomeLocation()?.Buildings.Values ?? [];
        _building = home.Where(building => GetTimeLeft(building) is not null).MinBy(GetTimeLeft);
        return _building is not null;
    }

    /// <summary>Seconds; none if there is nothing to wait for.</summary>
    protected abstract double? GetTimeLeft(BuildingModel building);
}

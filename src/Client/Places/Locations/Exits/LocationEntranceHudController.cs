/*
 * Shows a pooled sign that follows an exit with the target's name, level, weather and reset timer.
 * Init passes the manager and camera to its parts and has to come before Show, which fills the
 * sign and starts a routine that refreshes the weather. Prepare stops the following, the routine
 * and the timer, so that the same sign can be shown for another route.
 */
using System.Collections;
using System.Numerics;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Core;
using Murvel.Model.Places;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Routines;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Places;

/// <summary>The sign over an exit: where it leads, the weather there, and when that place grows back.</summary>
public sealed class LocationEntranceHudController : PoolItemController
{
    [Authored] private FollowUi _followUi;
    [Authored] private Text _locationName;
    [Authored] private Text _locationLevel;
    [Authored] private WeatherIconController _weatherIcon;
    [Authored] private LocationResetTimerController _locationResetTimer;

    public void Init(GameManager manager, Camera camera)
    {
        InnerInit(manager);
        _followUi.Init(manager, camera);
        _locationResetTimer.Init(manager);
        _weatherIcon.Init(manager);
    }

    /// <param name="route">Of the exit.</param>
    /// <param name="target">What it floats over.</param>
    /// <param name="offset">Metres above that.</param>
    /// <param name="shortLocationName">Name and level share a line, and the level is told even where any will do.</param>
    public void Show(NavigationMapRouteDescription route, Transform target, float offset, bool shortLocationName)
    {
        _followUi.Follow(target, Vector3.UnitY * offset);
        _locationResetTimer.OnShow(route.Location, route.Level);
        ShowName(route, shortLocationName);
        // The texts are put together here from translated pieces, so a change of language has to
        // build them again.
        Listen(typeof(Translator), nameof(Translator.OnLocalize), () => ShowName(route, shortLocationName));
        Run(KeepUpToDate(route, Manager!.World!));
    }

    public override void Dispose()
    {
        _weatherIcon.Dispose();
        base.Dispose();
    }

    public override void Prepare()
    {
        // KeepUpToDate has no end of its own and would go on setting the icon for the old route.
        StopAll();
        _followUi.Stop();
        _locationResetTimer.OnHide();
    }

    private void ShowName(NavigationMapRouteDescription route, bool shortLocationName)
    {
        var place = route.GetTargetLocation();
        var level = $"{"ui_move_to_loc_level".ToLocalized()} {place.Level}";
        var name = Manager?.Player?.ClanPvP.TryGetAssaultBaseName(route.Location.Id) is { } enemy ? TextHelper.NoParse(enemy) : NameOf(place);
        // With a level term that reads "Level", a short sign at level 5 says "Forest (Level 5)".
        _locationName.SetLocalizedText(shortLocationName ? $"{name} ({level})" : name);
        _locationLevel.SetLocalizedText(level);
        _locationLevel.Owner.SetActive(!shortLocationName && place.Level > 0);
    }

    private string NameOf(LocationHistoryDescription place)
    {
        var name = place.Name.ToLocalized();
        // A translation equal to its term counts as missing, and the id is shown instead.
        if (name != place.Name)
            return name;

        Stage.Log.Warning($"No name for location {place.Id}", this);
        return place.Id;
    }

    private IEnumerator KeepUpToDate(NavigationMapRouteDescription route, World world)
    {
        var (place, second) = (route.GetTargetLocation(), Wait.Seconds(1));
        // Starts at zero, so the first pass asks for the weather at once. Without a forecast it
        // stays as it was, and the question is repeated each second.
        for (var nextWeather = 0.0; ;)
        {
            if (world.TsNow.Now >= nextWeather && place.LastVersionLocation?.CalculateCurrentLocationWeather(world) is { } forecast)
            {
                _weatherIcon.Setup(forecast.Weather);
                _weatherIcon.Owner.SetActive(forecast.Weather.Icon.Length > 0);
                // At time 100 with 40 seconds to change, the next forecast is due at 140.
                nextWeather = world.TsNow.Now + forecast.SecondsToChange;
            }

            yield return second;
        }
    }
}

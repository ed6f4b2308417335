using Murvel.Client.Core;
using Murvel.Model.Core;

namespace Murvel.Client.Interface;

/// <summary>What a traveller sees of the player and the destination while a location loads.</summary>
public sealed record LocationScreenFacts
{
    /// <summary>A term, as the names here are.</summary>
    public string TipCaption { get; init; } = "";

    public string TipText { get; init; } = "";

    /// <summary>None hides the picture.</summary>
    public string TipImage { get; init; } = "";

    public float Health { get; init; }

    public float MaxHealth { get; init; }

    public float Energy { get; init; }

    /// <summary>Hours of the day with their fraction; none where it is always day.</summary>
    public double? Time { get; init; }

    public DayNightState DayNight { get; init; }

    public string LocationName { get; init; } = "";

    /// <summary>None for a player who has fallen abroad, and doesn't see where the way leads.</summary>
    public string LocationImage { get; init; } = "";

    /// <summary>How many dangers wait there; 0 for a safe place.</summary>
    public int Difficulty { get; init; }

    public bool IsCold { get; init; }

    /// <summary>Of the place that the player has just set out for.</summary>
    /// <param name="isEntering">From the world map; the tip is then about the place.</param>
    public static LocationScreenFacts Of(World world, DayNightTimeManager dayNight, bool isEntering)
    {
        var (player, movement) = (world.Player, world.GlobalMapMovement);
        var place = movement.GlobalMapLocationDescription;
        var level = place.Levels[Math.Clamp(movement.CurrentLevel, 0, place.Levels.Count - 1)];
        var home = player.NavigationMap.Description.HomeLocationId;
        var tip = world.References.LoadingTips.Choice(isEntering, world);
        var isCarriedHome = player.IsRevived && movement.LastGlobalMapLocationDescription.Id != home;
        return new LocationScreenFacts
        {
            TipCaption = tip?.Caption ?? "",
            TipText = tip?.Text ?? "",
            TipImage = tip?.Image ?? "",
            Health = player.Character.Stats.Health.Amount,
            MaxHealth = player.Character.Stats.Health.Maximum,
            Energy = (float)player.Energy.Amount,
            Time = player.DayNightTime.IsForceDayTime ? null : player.DayNightTime.CurrentTime,
            DayNight = player.DayNightTime.CurrentState,
            LocationName = level.Name,
            LocationImage = isCarriedHome ? "" : level.LargeIcon.Length > 0 ? level.LargeIcon : place.LargeIcon,
            Difficulty = place.Stats.GetValueOrDefault("threat")?.Count(threat => threat == "map_enemy") ?? 0,
            IsCold = place.Temperature is [var min, var max] && dayNight.GetTemperature(min, max) < 0,
        };
    }
}

using Murvel.Model.Time;

namespace Murvel.Client.Ui.Loading;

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

    public string LocationImage { get; init; } = "";

    /// <summary>How many dangers wait there; 0 for a safe place.</summary>
    public int Difficulty { get; init; }

    public bool IsCold { get; init; }
}

using System.Globalization;

namespace Murvel.Model.Places;

/// <summary>What analytics are told when an attack starts.</summary>
public sealed class AnalyticsMurvelAttackContext
{
    public const string EventName = "murvel_attack";

    /// <summary>The difficulty.</summary>
    public string Wave { get; private set; } = "";

    /// <summary>The number of the attack, from 1.</summary>
    public string Round { get; private set; } = "";

    public AnalyticsMurvelAttackContext UpdateInvasionFields(InvasionModel invasion)
    {
        Wave = invasion.Difficulty.ToString(CultureInfo.InvariantCulture);
        Round = invasion.AttemptsCount.ToString(CultureInfo.InvariantCulture);
        return this;
    }

    public Dictionary<string, string> CollectAfFields(Dictionary<string, string> data)
    {
        data["wave"] = Wave;
        data["round"] = Round;
        return data;
    }
}

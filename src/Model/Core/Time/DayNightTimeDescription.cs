using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>The course of a day. Both kinds of phases stand in the order of their hours.</summary>
public sealed class DayNightTimeDescription
{
    public DayNightTimeDescription(RawNode node)
    {
        InitialTime = node.GetDouble("initial_time");
        FixedTimeUntilLevel = node.GetInt("fixed_time_until_level");
        ViewStates = Read(node.GetNode("view_states"), (_, state) => new DayNightTimeViewStateDescription(state));
        LogicStates = Read(node.GetNode("logic_states"), (id, state) => new DayNightTimeLogicStateDescription(id, state));
        ViewStatesList = [.. ViewStates.Values];
        LogicStatesList = [.. LogicStates.Values];
    }

    /// <summary>The hour of day at which a new game begins.</summary>
    public double InitialTime { get; }

    /// <summary>Below this level of the story battle pass the time of day stands still.</summary>
    public int FixedTimeUntilLevel { get; }

    public Descriptions<DayNightTimeViewStateDescription> ViewStates { get; }

    public Descriptions<DayNightTimeLogicStateDescription> LogicStates { get; }

    public IReadOnlyList<DayNightTimeViewStateDescription> ViewStatesList { get; }

    public IReadOnlyList<DayNightTimeLogicStateDescription> LogicStatesList { get; }

    public DayNightTimeViewStateDescription SearchViewState(float time24) => FindPhase(ViewStatesList, time24);

    public DayNightTimeLogicStateDescription SearchLogicState(float time24) => FindPhase(LogicStatesList, time24);

    /// <summary>Seconds until the phase after the given one begins.</summary>
    public float CalculatePredictionTimeToEndCurrentState(DayNightTimeLogicStateDescription logicState, float currentLightTime)
    {
        var index = 0;
        while (index < LogicStatesList.Count - 1 && LogicStatesList[index] != logicState)
            index++;

        float hour = LogicStatesList[(index + 1) % LogicStatesList.Count].SinceLogicalHour;
        while (hour < currentLightTime)
            hour += DayNightTimeModel.HoursPerDay;
        return (hour - currentLightTime) / DayNightTimeModel.HoursPerDay * DayNightTimeModel.SecondsPerDay;
    }

    /// <summary>The last phase that has begun; before the first one's hour, the last of the day before.</summary>
    private static T FindPhase<T>(IReadOnlyList<T> phases, float time24)
        where T : IDayPhase
    {
        for (int i = phases.Count - 1; i >= 0; i--)
        {
            if (phases[i].SinceLogicalHour <= time24)
                return phases[i];
        }

        return phases[^1];
    }

    private static Descriptions<T> Read<T>(RawNode node, Func<string, RawNode, T> create)
    {
        var states = new Descriptions<T>();
        foreach (var id in node.Keys)
            states.Add(id, create(id, node.GetNode(id)));
        return states;
    }
}

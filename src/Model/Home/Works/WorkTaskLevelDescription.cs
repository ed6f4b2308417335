using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Home;

/// <summary>How fast a worker of one skill level works. The id is the level's number.</summary>
public sealed class WorkTaskLevelDescription(string id, RawNode node) : Description(id)
{
    public int Level { get; } = int.TryParse(id, out int level) ? level : 0;

    public double WorkSpeedCoef { get; } = node.GetDouble("work_speed_coef");

    public double WorkSpeedModifier => WorkSpeedCoef - 1;
}

using Murvel.Model.Core;

namespace Murvel.Model.Characters;

/// <summary>A gap in the table of levels would stop every player below it for good.</summary>
public sealed class PlayerLevelsCheck : IDesignCheck
{
    public void Check(References references, DesignReport report)
    {
        var levels = references.PlayerLevels;
        foreach (var level in levels.Levels.Values.Where(level => level.Level > 1 && levels.LevelsIndex[level.Level - 1] is null))
            report.Error(level, $"can't be reached: there is no level {level.Level - 1}");
    }
}

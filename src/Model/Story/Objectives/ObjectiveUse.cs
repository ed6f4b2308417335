namespace Murvel.Model.Story;

/// <summary>What an objective may stand in.</summary>
[Flags]
public enum ObjectiveUse
{
    Quest = 1,
    Task = 2,
    Both = Quest | Task,
}

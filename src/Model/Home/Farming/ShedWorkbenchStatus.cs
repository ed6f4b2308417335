namespace Murvel.Model.Home;

/// <summary>Whether a shed's livestock grows, and what it lacks if not.</summary>
public enum ShedWorkbenchStatus
{
    NoFood,
    Working,
    NoSpace,
}

namespace Murvel.Model.Home;

/// <summary>How urgently a shed needs food.</summary>
public enum ShedFeederStatus
{
    Normal,
    Warning,
    Critical,
}

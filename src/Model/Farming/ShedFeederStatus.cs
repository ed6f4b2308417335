namespace Murvel.Model.Farming;

/// <summary>How urgently a shed needs food.</summary>
public enum ShedFeederStatus
{
    Normal,
    Warning,
    Critical,
}

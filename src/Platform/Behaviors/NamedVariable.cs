namespace Murvel.Platform.Behaviors;

/// <summary>A value for, or from, the variable of that name in another tree.</summary>
public sealed class NamedVariable
{
    public string name = "";
    public string type = "";
    public SharedVariable? value;
}

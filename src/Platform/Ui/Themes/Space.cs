namespace Murvel.Platform.Ui;

/// <summary>A distance in canvas units that templates may write by its name in the theme.</summary>
public readonly record struct Space(float Units)
{
    public static implicit operator float(Space space) => space.Units;

    public static implicit operator Space(float units) => new(units);
}

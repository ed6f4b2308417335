namespace Murvel.Shared.Checks;

/// <summary>Where something is written: a file, and the line and column there, counted from 1.</summary>
public readonly record struct Place(string File, int Line = 0, int Column = 0)
{
    public override string ToString() => Line == 0 ? File : $"{File}({Line},{Column})";
}

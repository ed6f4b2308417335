using Murvel.Shared.Checks;

namespace Murvel.Shared.Authoring;

/// <summary>Where something was written.</summary>
/// <param name="Offset">Bytes from the start of the file.</param>
public readonly record struct SourcePlace(SourceFile File, int Offset)
{
    public Place Place => File.PlaceOf(Offset);

    public override string ToString() => Place.ToString();
}

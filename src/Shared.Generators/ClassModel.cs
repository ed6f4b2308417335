namespace Murvel.Shared.Generators;

/// <param name="Name">By which its writer and its reader are called.</param>
/// <param name="FullName">With namespace: what tells one class from another.</param>
/// <param name="Base">Full name of the class it derives from, when that one is the project's own.</param>
/// <param name="Tag">Its name in saves, by which the record that it derives from is read as this one.</param>
/// <param name="Types">The design types whose state it keeps.</param>
/// <param name="Fields">The saved fields that the class itself declares, in order.</param>
/// <param name="Place">Where it stands. Left out where only the code is made, so that an edit elsewhere in the file changes nothing.</param>
internal sealed record ClassModel(
    string Name,
    string FullName,
    string? Base,
    string? Tag,
    EquatableArray<string> Types,
    EquatableArray<FieldModel> Fields,
    SourcePlace? Place,
    EquatableArray<Misuse> Misuses)
{
    public ClassModel WithoutPlaces() => this with { Place = null, Misuses = default };
}

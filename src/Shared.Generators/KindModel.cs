namespace Murvel.Shared.Generators;

/// <summary>A class that stands for some keys of a family.</summary>
/// <param name="Type">Its full name.</param>
/// <param name="Family">The full name of the base type among whose keys these are.</param>
/// <param name="Keys">As literals.</param>
/// <param name="Arguments">What its constructor takes of the list "given".</param>
/// <param name="Misuse">Why it can't be made.</param>
internal sealed record KindModel(
    string Name, string Type, string FamilyName, string Family, EquatableArray<string> Keys, string Arguments, SourcePlace? Place, Misuse? Misuse);

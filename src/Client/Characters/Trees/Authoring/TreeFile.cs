namespace Murvel.Client.Characters;

/// <summary>The XML of a tree, or of a part that trees share.</summary>
/// <param name="Name">The file as problems name it.</param>
public sealed record TreeFile(string Name, string Text);

namespace Murvel.Shared.Checks;

/// <summary>Something wrong in the content, written as compilers do: "content/design/recipes.json(14,9): error: …".</summary>
/// <param name="Place">The file with line and column, counted from 1.</param>
public sealed record ContentProblem(string Place, string Message)
{
    public override string ToString() => $"{Place}: error: {Message}";
}

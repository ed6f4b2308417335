namespace Murvel.Shared.Checks;

/// <summary>Something wrong in the content.</summary>
public sealed record ContentProblem(Place Place, string Message)
{
    /// <summary>As compilers write it, which editors turn into a link: "content/design/recipes.json(14,9): error: …".</summary>
    public override string ToString() => $"{Place}: error: {Message}";
}

namespace Murvel.Shared.Checks;

/// <summary>Collects what is wrong, so that all of it can be shown at once. The same problem counts once.</summary>
public sealed class ProblemList
{
    private readonly List<ContentProblem> _all = [];
    private readonly HashSet<ContentProblem> _known = [];

    /// <summary>In the order in which they were found.</summary>
    public IReadOnlyList<ContentProblem> All => _all;

    public void Add(Place place, string text) => Add(new ContentProblem(place, text));

    public void Add(ContentProblem problem)
    {
        if (_known.Add(problem))
            _all.Add(problem);
    }

    public override string ToString() => string.Join('\n', _all);
}

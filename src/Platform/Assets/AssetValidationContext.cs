using Murvel.Shared.Checks;

namespace Murvel.Platform.Assets;

/// <summary>Where a component tells what is wrong with it in a template.</summary>
/// <param name="warnings">Gets what works, but could be better. Without a list nobody wants to know.</param>
public sealed class AssetValidationContext(ProblemList problems, ProblemList? warnings, Place place)
{
    public void LogError(string message) => problems.Add(place, message);

    public void LogWarning(string message) => warnings?.Add(place, message);

    public void Assert(bool condition, string message)
    {
        if (!condition)
            LogError(message);
    }

    /// <summary>The same, but it is no mistake.</summary>
    public void Expect(bool condition, string message)
    {
        if (!condition)
            LogWarning(message);
    }
}

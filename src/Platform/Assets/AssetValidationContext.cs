using Murvel.Shared.Checks;

namespace Murvel.Platform.Assets;

/// <summary>Where a component tells what is wrong with it in a template.</summary>
public sealed class AssetValidationContext(ProblemList problems, Place place)
{
    public void LogError(string message) => problems.Add(place, message);

    public void Assert(bool condition, string message)
    {
        if (!condition)
            LogError(message);
    }
}

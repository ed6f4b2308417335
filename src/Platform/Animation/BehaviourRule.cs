using Murvel.Platform.Templates;

namespace Murvel.Platform.Animation;

/// <summary>Attaches the same behaviours to many actions of a graph.</summary>
[Authored]
public sealed class BehaviourRule
{
    /// <summary>One that ends in a star stands for all that begin so.</summary>
    public string[] Triggers { get; set; } = [];

    public List<AnimatorBehaviour> Behaviours { get; set; } = [];

    internal bool Covers(string trigger) => Array.Exists(
        Triggers, pattern => pattern.EndsWith('*') ? trigger.StartsWith(pattern[..^1], StringComparison.Ordinal) : trigger == pattern);
}

using Murvel.Platform.Assets;
using Murvel.Platform.Templates;

namespace Murvel.Platform.Animation;

/// <summary>
/// What a kind of body can do. It stands or moves by the table of <see cref="Modes"/>, unless a trigger started one of its
/// <see cref="Actions"/>.
/// </summary>
[Authored]
public sealed class AnimatorGraph
{
    /// <summary>A graph whose actions this one has too, unless it has its own for their triggers.</summary>
    public AnimatorGraph? Base { get; set; }

    public List<MoveMode> Modes { get; set; } = [];

    public List<AnimatorAction> Actions { get; set; } = [];

    public List<AnimatorOverlay> Layers { get; set; } = [];

    /// <summary>The first that covers an action adds to its behaviours. Those of the base come last.</summary>
    public List<BehaviourRule> Rules { get; set; } = [];

    public AnimatorAction? Find(string trigger) => Actions.Find(action => action.Trigger == trigger);

    internal AnimatorAction? Find(int trigger)
    {
        foreach (var action in Actions)
        {
            if (action.Hash == trigger)
                return action;
        }
        return null;
    }

    /// <summary>It starts an action, or leads to a step of one.</summary>
    public bool Knows(int trigger)
    {
        foreach (var action in Actions)
        {
            if (action.Hash == trigger || action.FindStep(trigger) >= 0)
                return true;
        }
        return false;
    }

    internal IEnumerable<AnimatorBehaviour> BehavioursOf(AnimatorAction action) =>
        action.Behaviours.Concat(Rules.Find(rule => rule.Covers(action.Trigger))?.Behaviours ?? []);

    [AssetFile("animators", ".xml")]
    internal static AnimatorGraph Read(ContentFile file)
    {
        using var text = File.OpenText(file.Path);
        var graph = new AnimatorGraph();
        if (TemplateReader.Read(text, file.Name, file.Problems) is { } root)
            new MemberWriter(file.Assets, new TemplateBinder(file.Problems), file.Problems).WriteAll(graph, root);
        graph.Actions.AddRange(graph.Base?.Actions.FindAll(action => graph.Find(action.Trigger) is null) ?? []);
        graph.Rules.AddRange(graph.Base?.Rules ?? []);
        return graph;
    }
}

/// <summary>A way to stand and move, chosen by the parameter "MoveMode": with a rifle, crouched, in the cold.</summary>
[Authored]
public sealed class MoveMode
{
    public int Number { get; set; }

    /// <summary>A parameter that has to be true as well. The first mode that fits is taken.</summary>
    public string? When { get; set; }

    /// <summary>Replaces the bones that it names in all of the clips, such as arms that hold something.</summary>
    public AnimationClip? Over { get; set; }

    /// <summary>Standing first, then faster and faster: the parameter "MoveAnimIdx" runs along them.</summary>
    public AnimationClip[] Clips { get; set; } = [];

    public List<AnimatorBehaviour> Behaviours { get; set; } = [];
}

/// <summary>
/// Something that a body does when its trigger fires, at the speed "ActionAnimSpeed". It ends with its last clip, or when the
/// trigger "StopActionGently" fires. Without clips it goes back to standing and moving.
/// </summary>
[Authored]
public sealed class AnimatorAction
{
    public string Trigger { get; set; } = "";

    /// <summary>The parameter "ActionAnimIdx" picks one.</summary>
    public AnimationClip[] Clips { get; set; } = [];

    /// <summary>What follows, one after the other.</summary>
    public List<ActionStep> Steps { get; set; } = [];

    public List<AnimatorBehaviour> Behaviours { get; set; } = [];

    /// <summary>The last pose stays until something else begins.</summary>
    public bool Stays { get; set; }

    /// <summary>Seconds in which the body changes over from what it did before.</summary>
    public float Fade { get; set; } = 0.15f;

    internal int Hash => field != 0 ? field : field = Animator.Hash(Trigger);

    /// <summary>-1 when the trigger leads to no step.</summary>
    internal int FindStep(int trigger)
    {
        for (var i = 0; i < Steps.Count; i++)
        {
            if (Steps[i].On is { } on && Animator.Hash(on) == trigger)
                return i;
        }
        return -1;
    }
}

[Authored]
public sealed class ActionStep
{
    /// <summary>A trigger that leads here at once; without one the step begins when the one before has ended.</summary>
    public string? On { get; set; }

    public AnimationClip[] Clips { get; set; } = [];
}

/// <summary>A clip that lies over everything else, as strongly as its weight says.</summary>
[Authored]
public sealed class AnimatorOverlay
{
    public string Name { get; set; } = "";

    public AnimationClip? Clip { get; set; }

    public float Weight { get; set; }
}

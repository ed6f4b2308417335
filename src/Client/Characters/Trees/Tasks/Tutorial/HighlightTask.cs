using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Shows a term beside something, with the face of a speaker if one is named.</summary>
public abstract class HighlightTask : BrkAction
{
    public SharedString localizationId = new();
    public SharedString speakerIcon = new();

    public sealed override BehaviorStatus OnUpdate()
    {
        var speaker = Context.References.ContentViews.Find(speakerIcon);
        if (speaker is not null || speakerIcon.IsEmpty())
            return Highlight(speaker?.Sprite);
        this.Reject($"BehaviorDesigner: {GetType().Name} wrong speaker icon:{speakerIcon.Value} is not exist in ContentView");
        return BehaviorStatus.Failure;
    }

    protected abstract BehaviorStatus Highlight(string? icon);
}

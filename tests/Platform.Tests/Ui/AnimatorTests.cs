/*
 * Checks that UiAnimator plays clips by parameter name: a trigger or bool by the name itself, an
 * int by name and value, as in "count/3". One test sets several parameters on a box and its badge,
 * runs frames and then looks at the final state of both.
 */
using Murvel.Platform.Ui;

namespace Murvel.Platform.Tests.Ui;

public sealed class AnimatorTests
{
    private readonly UiStage _ui = new();

    [Fact]
    public void ParametersPlayTheClipsThatAreCalledLikeThem()
    {
        var box = _ui.Box(0, 0, 100, 100);
        var badge = _ui.Box(0, 0, 10, 10, box);
        badge.Name = "badge";
        badge.Transform.LocalPosition = new(100, 200, 0);
        var animator = box.Add<UiAnimator>(made => made.Clips =
        [
            new UiClip { Name = "show", Tracks = [new FadeTrack { From = 0, Time = 0.2f }] },
            new UiClip { Name = "chosen", Tracks = [new ScaleTrack { To = 2, Time = 0.1f, Ease = Ease.Linear }] },
            new UiClip { Name = "leave", Tracks = [new MoveTrack { Part = "badge", To = new(5, 7) }] },
            new UiClip { Name = "count/3", Tracks = [new ActiveTrack { Part = "badge", To = false }] },
        ]);

        animator.SetTrigger("show");
        Assert.True(animator.IsIn("show"));
        // The fade's start value applies at once, before any frame.
        Assert.Equal(0, box.Get<CanvasGroup>()!.Alpha);
        animator.SetBool("chosen", true);
        // There is no "count/2" clip and none called "unknown"; both are passed over.
        animator.SetInt("count", 2);
        animator.SetTrigger("unknown");
        animator.SetTrigger("leave");
        Assert.True(badge.ActiveSelf);
        animator.SetInt("count", 3);
        for (var i = 0; i < 10; i++)
            _ui.Frame();

        Assert.Equal((1, 2, false), (box.Get<CanvasGroup>()!.Alpha, box.Transform.LocalScale.X, badge.ActiveSelf));
        // The move is relative: (100, 200) plus (5, 7).
        Assert.Equal(new(105, 207, 0), badge.Transform.LocalPosition);
        Assert.False(animator.IsIn("show") || animator.IsIn("Merge") || animator.IsPlaying);
        // Merge names no clip, so its length is 0.
        Assert.Equal((0.2f, 0), (animator.ClipLength("show"), animator.ClipLength("Merge")));
        animator.SetBool("chosen", false);
        for (var i = 0; i < 10; i++)
            _ui.Frame();
        // Clearing the bool takes the scale back from 2 to 1.
        Assert.Equal(1, box.Transform.LocalScale.X);
    }
}

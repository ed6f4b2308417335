using Murvel.Client.Places;
using Murvel.Model.Story;

namespace Murvel.Client.Interface;

public sealed class QuestBookChapterCompletePresenter(QuestChapter chapter, QuestBookCompleteChapterHUDWidgetController widget)
    : IDialogPresenter, ITickableDialogPresenter
{
    /// <summary>Of the HUD in sight: the next chapter's first words may begin a moment after a window has closed.</summary>
    private const int CalmFrames = 10;

    private int _framesToWait;

    public bool CheckActive() => _framesToWait > 0 || widget.CheckAnimationActive();

    public bool CanShow() => chapter.IsComplete;

    public void Show() => _framesToWait = CalmFrames;

    public void Tick()
    {
        if (_framesToWait == 0)
            return;

        _framesToWait = widget.Owner.ActiveInTree ? _framesToWait - 1 : CalmFrames;
        if (_framesToWait == 0)
            widget.Animate(chapter.Description);
    }
}

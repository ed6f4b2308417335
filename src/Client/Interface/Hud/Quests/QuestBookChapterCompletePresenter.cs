/*
 * Announces a chapter once it is complete: the widget gets its texts before it starts, and the
 * presenter stays active until the widget hides.
 */
using Murvel.Client.Places;
using Murvel.Model.Story;

namespace Murvel.Client.Interface;

public sealed class QuestBookChapterCompletePresenter(QuestChapter chapter, QuestBookCompleteChapterHUDWidgetController widget) : IDialogPresenter
{
    public bool CheckActive() => widget.CheckAnimationActive();

    public bool CanShow() => chapter.IsComplete;

    public void Show()
    {
        widget.Setup(chapter.Description);
        widget.Animate();
    }
}

/*
 * Names the actions of a news button; Url is 0 and so the default value.
 */
namespace Murvel.Model.News;

public enum NewsButtonActionType
{
    Url,
    Shop,
    OperatorEvent,
    DevBlog,
    BrackmorHub,
}

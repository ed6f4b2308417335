/*
 * Where a news button leads, as read by NewsButtonTypeDescription from its node.
 */
namespace Murvel.Model.Support;

public enum NewsButtonActionType
{
    Url,
    Shop,
    OperatorEvent,
    DevBlog,
    BrackmorHub,
}

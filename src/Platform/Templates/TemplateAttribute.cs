/*
 * Pairs an attribute's name and unread text with the place for reporting problems.
 */
using Murvel.Shared.Checks;

namespace Murvel.Platform.Templates;

internal readonly record struct TemplateAttribute(string Name, string Value, Place Place);

/*
 * Provides the element table and the built-in elements, both created on first read, and links the
 * elements through CacheElements.
 */
using Murvel.Model.Characters;

namespace Murvel.Model.Core;

public sealed partial class References
{
    public Descriptions<ElementDescription> Elements => field ??= CreateDescriptions<ElementDescription>("elements");

    public BuiltinElements BuiltinElements => field ??= new(this);

    private void CacheElements() => Resolve(Elements, element => element.CacheDependencies(this));
}

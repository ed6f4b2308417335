/*
 * Checks the node's dictionary behaviour against the platform's OrderedDictionary. Random steps
 * are applied to both, and results, positions and final contents must agree. A second test covers
 * the errors for changes during enumeration, duplicate keys and absent keys.
 */
using CsCheck;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Tests.Serialization;

public class RawNodeTests
{
    /// <summary>Small and large nodes search differently, and both must do what the platform's ordered dictionary does.</summary>
    [Fact]
    public void BehavesAsAnOrderedDictionary() =>
        Gen.Select(Gen.Int[0, 4], Gen.Int[0, 30], Gen.Int).Array[0, 120].Sample(steps =>
        {
            var node = new RawNode();
            var model = new OrderedDictionary<string, object?>();
            // Operations 3 and 4, and 2 when the key exists, end in the plain assignment. Only 31
            // keys are in play, so long runs often meet a key again.
            foreach ((int operation, int number, int value) in steps)
            {
                string key = $"k{number}";
                if (operation == 0)
                    Assert.Equal(model.Remove(key), node.Remove(key));
                else if (operation == 1)
                    Assert.Equal(model.TryAdd(key, value), node.TryAdd(key, value));
                else if (operation == 2 && !model.ContainsKey(key))
                {
                    // Clearing the sign bit keeps the remainder from being negative, and the added
                    // one allows a place right after the last entry. With two entries, -1 becomes
                    // 2147483647 and then place 1.
                    int place = (value & int.MaxValue) % (model.Count + 1);
                    model.Insert(place, key, value);
                    node.Insert(place, key, value);
                }
                else
                {
                    node[key] = model[key] = value;
                }

                // The lookup number runs to 31 but keys stop at k30, so k31 tests a search that
                // finds nothing.
                Assert.Equal(model.IndexOf($"k{value & 31}"), node.IndexOf($"k{value & 31}"));
            }

            Assert.Equal(model.AsEnumerable(), node.AsEnumerable());
            Assert.Equal(model.Keys, node.Keys);
            Assert.Equal(model.Values, node.Values);
        });

    [Fact]
    public void AChangeEndsAnEnumeration()
    {
        var node = new RawNode { ["a"] = 1, ["b"] = 2 };

        Assert.Throws<InvalidOperationException>(() =>
        {
            // Removing "a" makes the next step of the loop throw, so "b" survives; the two checks
            // below rely on that.
            foreach (string key in node.Keys)
                node.Remove(key);
        });
        Assert.Throws<ArgumentException>(() => node.Add("b", 3));
        Assert.Throws<KeyNotFoundException>(() => node["a"]);
    }
}

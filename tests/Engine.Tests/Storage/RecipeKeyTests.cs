/*
 * Compares the key of a sample recipe with that of the same recipe in a patched copy of this
 * assembly. Each numbered constant in the sample sits in one kind of place: a called method, a
 * static initialiser, an override, a captured object and so on. The test changes one constant in
 * the compiled bytes, loads the result beside the running assembly and checks whether the key
 * differs. The constants must therefore stay unique and be compiled as plain integer loads.
 */
using System.Reflection;
using System.Runtime.Loader;

namespace SableFen.Engine.Tests.Storage;

/// <summary>A recipe's key changes with everything that it uses, and with nothing else.</summary>
public sealed class RecipeKeyTests
{
    /// <summary>Loads this assembly again with one of the sample's constants changed, as the next build would have it.</summary>
    [Theory]
    [InlineData(1, "a method that it calls", true)]
    [InlineData(2, "the initialiser of a static field", true)]
    [InlineData(3, "an override", true)]
    [InlineData(4, "an iterator", true)]
    [InlineData(5, "a captured delegate", true)]
    [InlineData(6, "a captured value", true)]
    [InlineData(7, "a captured lazy value", true)]
    [InlineData(8, "a method that it does not use", false)]
    [InlineData(9, "a constructor's parameter that a captured object keeps", true)]
    [InlineData(10, "a table of a captured object", true)]
    [InlineData(11, "a list of a captured object", true)]
    public void The_key_follows_the_code(int constant, string changed, bool matters)
    {
        byte[] image = File.ReadAllBytes(typeof(Sample).Assembly.Location);
        // The operand is stored with its low byte first: constant 3, 0x1D5E7A03, is the bytes 03
        // 7A 5E 1D after the opcode.
        byte[] load = [0x20, (byte)constant, 0x7A, 0x5E, 0x1D]; // ldc.i4 0x1D5E7A0n
        // Only the low byte changes, 0x1D5E7A03 to 0x1D5E7A00, so the image keeps its length and
        // layout.
        image[image.AsSpan().IndexOf(load) + 1] = 0;
        // A context of its own allows a second assembly of the same name to be loaded.
        Assembly rebuilt = new AssemblyLoadContext(changed, isCollectible: true).LoadFromStream(new MemoryStream(image));
        // The rebuilt Sample is another type than the one here, so it can only be reached by
        // reflection.
        var recipe = (Delegate)rebuilt.GetType(typeof(Sample).FullName!)!.GetMethod(nameof(Sample.Recipe))!.Invoke(null, null)!;
        Assert.Equal(matters, RecipeKey.Of(recipe) != RecipeKey.Of(Sample.Recipe()));
    }

    [Fact]
    public void Running_a_recipe_leaves_its_key_alone()
    {
        Func<long> recipe = Sample.Recipe();
        string before = RecipeKey.Of(recipe);
        // Computes the lazy value and runs the static initialiser if it has not run yet; neither
        // may show in the key.
        recipe();
        Assert.Equal(before, RecipeKey.Of(recipe));
    }

    private static class Sample
    {
        private static readonly long table = Tools.Twice(0x1D5E7A02);

        public static Func<long> Recipe() =>
            Tools.Sum(
                () => Called() + table + Make().Size() + Numbers().Sum(),
                () => 0x1D5E7A05,
                0x1D5E7A06,
                new Palette(0x1D5E7A09)
                {
                    Dyes = new Dictionary<string, int> { ["coat"] = 0x1D5E7A0A },
                    Stains = [.. Enumerable.Repeat(0x1D5E7A0B, 2)],
                }
            );

        /// <summary>
        /// Called by nothing in the recipe, so its constant is the one that must not matter.
        /// </summary>
        public static int Unused() => 0x1D5E7A08;

        private static long Called() => Tools.Twice(0x1D5E7A01);

        /// <summary>
        /// Declared as Shape, so the constant in Ball's override is reached only by a virtual call.
        /// </summary>
        private static Shape Make() => Environment.ProcessorCount > 0 ? new Ball() : new Shape();

        private static IEnumerable<int> Numbers()
        {
            yield return 0x1D5E7A04;
        }
    }

    private static class Tools
    {
        public static long Twice(int value) => 2L * value;

        public static Func<long> Sum(Func<long> first, Func<int> second, int value, Palette palette)
        {
            var lazy = new Lazy<int>(() => 0x1D5E7A07);
            return () => first() + second() + value + lazy.Value + palette.Sum();
        }
    }

    private sealed class Palette(int primer)
    {
        public IReadOnlyDictionary<string, int> Dyes { get; init; } = new Dictionary<string, int>();

        public IReadOnlyList<int> Stains { get; init; } = [];

        public long Sum() => primer + Dyes.Values.Sum() + Stains.Sum(stain => (long)stain);
    }

    private class Shape
    {
        public virtual int Size() => 0;
    }

    private sealed class Ball : Shape
    {
        public override int Size() => 0x1D5E7A03;
    }
}

/*
 * Pins down the results of the numeric, angle, colour and blur helpers, mostly with worked values
 * at the edges where a small change would show: halves, range ends, wrap-around and image borders.
 * The helpers are static and the tests share no fields. Theories feed rows of input and expected
 * output through one assertion, while facts group related calls.
 */
using System.Numerics;

namespace Tests;

public class MathTests : GameTest
{
    /// <summary>
    /// Nearest sends halves to the even neighbour, so 2.5 gives 2 but 3.5 gives 4. Floor goes
    /// towards minus infinity, so -2.5 gives -3 and not -2.
    /// </summary>
    [Theory]
    [InlineData(2.5, RoundingMode.Nearest, 2)]
    [InlineData(3.5, RoundingMode.Nearest, 4)]
    [InlineData(-2.5, RoundingMode.Floor, -3)]
    [InlineData(2.1, RoundingMode.Ceil, 3)]
    public void Numbers_are_rounded_by_the_given_rounding_mode(double value, RoundingMode mode, int expected) =>
        Assert.Equal(expected, MathHelper.RoundToInt(value, mode));

    [Fact]
    public void Rounding_throws_for_an_unknown_mode_or_a_number_too_large_for_an_int()
    {
        // 3e9 lies above int.MaxValue (2147483647), and the conversion must throw instead of
        // wrapping round.
        Assert.Throws<OverflowException>(() => MathHelper.RoundToInt(3e9));
        // The first argument makes xUnit check the exception's parameter name too, so renaming
        // that parameter breaks this test.
        Assert.Throws<ArgumentOutOfRangeException>("roundingMode", () => MathHelper.Round(1f, (RoundingMode)3));
    }

    /// <summary>
    /// For 123456 with two digits the step is 10000: 12.3456 becomes 12 and the result 120000. The
    /// Floor passed below shows only in the row under 10, where 9.5 gives 9; 95 with one digit
    /// gives 100, and -12500 with two gives -13000. NaN and infinity come back unchanged.
    /// </summary>
    [Theory]
    [InlineData(123456, 2, 120000)]
    [InlineData(-12500, 2, -13000)]
    [InlineData(25.5, 3, 26)]
    [InlineData(95, 1, 100)]
    [InlineData(9.5, 1, 9)]
    [InlineData(double.NegativeInfinity, 2, double.NegativeInfinity)]
    [InlineData(double.NaN, 2, double.NaN)]
    public void Numbers_from_10_are_rounded_to_a_given_number_of_leading_digits_and_smaller_ones_to_whole_numbers(double value, int digits, double expected) =>
        Assert.Equal(expected, MathHelper.RoundToXLeadingDigits(value, digits, RoundingMode.Floor));

    /// <summary>
    /// With min 300 and max 60 the range runs through 0, so 330 is inside. An angle outside goes to
    /// the nearer end: 200 is 100 degrees from 300 but 140 from 60, so it becomes 300. An angle
    /// exactly on the bound 300 keeps its value yet counts as outside.
    /// </summary>
    [Theory]
    [InlineData(200, 300, 60, 300, true)]
    [InlineData(100, 300, 60, 60, true)]
    [InlineData(330, 300, 60, 330, false)]
    [InlineData(300, 300, 60, 300, true)]
    [InlineData(200, 60, 300, 200, false)]
    [InlineData(20, 60, 300, 60, true)]
    public void Angles_can_be_limited_to_a_range_that_passes_through_0_degrees(float angle, float min, float max, float limited, bool isOutside)
    {
        Assert.Equal(limited, MathHelper.LimitAngle(angle, min, max));
        Assert.Equal(isOutside, MathHelper.IsOutsideAngle(angle, min, max));
    }

    /// <summary>
    /// The vector is (sin, cos) of the angle, not the usual (cos, sin): 90 degrees gives (1, 0),
    /// and 225 points down and left.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 1)]
    [InlineData(90, 1, 0)]
    [InlineData(225, -0.7071f, -0.7071f)]
    public void An_angle_of_0_points_up_and_angles_increase_clockwise(float degrees, float x, float y)
    {
        var (from, way) = (new Vector3(3, -2, 0), new Vector3(x, y, 0));
        // The expected components are rounded to four decimals, so the comparison must accept
        // small differences.
        Assert.True(MathHelper.EqVector(way, MathHelper.VectorFromAngle(degrees)));
        Assert.True(MathHelper.EqVector(way, MathHelper.VectorDirectionFromPosition(from, from + way * 5)));
        // The rotation turns the X axis, not the up axis, onto the way between the two points.
        Assert.True(MathHelper.EqVector(way, Vector3.Transform(Vector3.UnitX, MathHelper.RotationFromVectors(from, from + way * 5))));
    }

    [Fact]
    public void Math_helpers_interpolate_and_wrap_and_round_numbers_and_measure_lines()
    {
        // The first half squares: 10 * 2 * 0.25² = 1.25. The second half takes a root: 5 + 5 *
        // √0.5, about 8.54.
        Assert.Equal((1.25f, 5 + 5 * MathF.Sqrt(0.5f)), (MathUtil.QuadInOut(0, 10, 0.25f), MathUtil.QuadInOut(0, 10, 0.75f)));
        // Wrapping shifts by the width of the range: -1 + 5 = 4 and 7 - 5 = 2.
        Assert.Equal((4, 2), (MathUtil.Wrap(-1, 0, 5), MathUtil.Wrap(7, 0, 5)));
        Assert.Equal((0.12f, 0.14f), (MathUtil.RoundToDecimalPlace(0.125f, 2), MathUtil.RoundToDecimalPlace(0.135f, 2)));
        Assert.Equal(new(0.2f, 0.2f / 3), MathHelper.GetDistribution(4, 0.2f));
        // Two equal points have no direction between them; the answer is then up, not zero or NaN.
        Assert.Equal(Vector3.UnitY, MathHelper.VectorDirectionFromPosition(Vector3.One, Vector3.One));
        // The length is summed along the segments, 3 + 4 = 7, and is not the direct distance of 5.
        Assert.Equal(7, MathHelper.GetLineLength([default, new(3, 0, 0), new(3, 4, 0)]));
        // An r above 1 does not throw: the call returns 0 and reports the fault expected on the
        // next line.
        Assert.Equal(0, MathUtil.QuadInOut(0, 10, 1.2f));
        ExpectFault("Invalid r (1.2) value for QuadInOut!");
    }

    [Fact]
    public void About_two_thirds_of_Gaussian_samples_lie_within_one_deviation_of_the_mean()
    {
        float[] samples = [.. Enumerable.Range(0, 5000).Select(static _ => MathUtil.SampleGaussian(10, 2))];
        // The mean of 5000 samples with deviation 2 itself varies by about 2 / √5000 = 0.028, so a
        // margin of 0.1 leaves room for chance.
        Assert.InRange(samples.Average(), 9.9f, 10.1f);
        Assert.InRange(samples.Count(static sample => MathF.Abs(sample - 10) < 2) / 5000f, 0.66f, 0.71f);
        // The limits are 3.5 deviations from the mean. An unbounded normal distribution would put
        // about two of 5000 samples beyond them, so the sampler has to keep its values within
        // bounds.
        Assert.All(samples, static sample => Assert.InRange(sample, 3, 17));
    }

    [Fact]
    public void Filtering_a_list_tests_each_element_exactly_once()
    {
        var (numbers, asked) = (Enumerable.Range(0, 7).ToList(), new List<int>());
        MathHelper.BatchListFilter(numbers, number =>
        {
            asked.Add(number);
            return number % 3 == 0;
        });
        // The results are sorted before comparing because the filter need not keep the order,
        // neither of the elements nor of its calls. A second call for an element would show up as
        // a duplicate in the list of asked numbers.
        Assert.Equal([0, 3, 6], numbers.Order());
        Assert.Equal(Enumerable.Range(0, 7), asked.Order());
    }

    [Fact]
    public void Colours_are_converted_from_and_to_hexadecimal_text()
    {
        // Letter case does not matter, and the prefix may be "#", "0x" or absent. The last two of
        // eight digits are the alpha: hexadecimal 80 is 128, hence 128 / 255.
        Assert.Equal(new Color(1, 0, 0, 128 / 255f), ColorHelper.ConvertStringToColor("#Ff000080"));
        Assert.Equal(new Color(0, 1, 0), ColorHelper.ConvertStringToColor("00ff00"));
        Assert.Equal(new Color(1, 0, 0), ColorHelper.ConvertStringToColor("0xff0000"));
        // Half of 255 is 127.5, which separates the two formatters: ColorToHex rounds it up to 80,
        // while ToHexString cuts it to 7F and adds the "#".
        var orange = new Color(1, 0.5f, 0);
        Assert.Equal(("FF8000", "FF800040", "#FF7F00"),
            (ColorHelper.ColorToHex(orange), ColorHelper.ColorToHex(orange with { A = 0.25f }, withAlpha: true), orange.ToHexString()));
        // The text has six characters like a valid colour, so it is the digits that must be
        // rejected, not the length.
        Assert.Throws<FormatException>(() => ColorHelper.ConvertStringToColor("red!!!"));
    }

    [Fact]
    public void Generic_division_truncates_only_integers_and_generic_comparison_of_doubles_has_no_tolerance()
    {
        // The type argument is inferred from both operands: two ints give 2, and 5.0 makes it a
        // division of doubles with 2.5.
        Assert.Equal((2, 2.5), (Operator.Divide(5, 2), Operator.Divide(5.0, 2)));
        Assert.False(Operator.Equals(0.1 + 0.2, 0.3));
        // Two equal infinities count as different here, although the == operator would call them
        // equal.
        Assert.False(Operator.Equals(float.PositiveInfinity, float.PositiveInfinity));
    }

    [Fact]
    public void Each_pixel_of_a_blurred_image_is_the_mean_of_itself_and_its_neighbours()
    {
        // Nine pixels of four bytes each make 36; index 1 is the green byte of the top left pixel.
        var corner = new Bitmap(3, 3, new byte[36]);
        corner.Pixels[1] = 90;
        // The edge pixel stands in for neighbours outside. Across, the corner becomes (90 + 90 +
        // 0) / 3 = 60 and its neighbour 30; down, 60 becomes (60 + 60 + 0) / 3 = 40, with 20 below
        // it.
        Assert.Equal([40, 20, 0, 20, 10, 0, 0, 0, 0], Greens(BlurHelper.Blur(corner, radius: 1, iterations: 1)));
        // Zero iterations must still give a separate copy: the write to the copy's second pixel
        // may not appear in the source.
        var copy = BlurHelper.Blur(corner, radius: 1, iterations: 0);
        copy.Pixels[5] = 60;
        Assert.Equal([90, 60, 0, 0, 0, 0, 0, 0, 0], Greens(copy));
        Assert.Equal([90, 0, 0, 0, 0, 0, 0, 0, 0], Greens(corner));

        // The target is filled with 7 beforehand, so a green byte that the blur fails to write
        // would show.
        var row = corner with { Pixels = Enumerable.Repeat<byte>(7, 36).ToArray() };
        BlurHelper.OneDimensialBlur(corner, row, radius: 1, horizontal: true);
        Assert.Equal([60, 30, 0, 0, 0, 0, 0, 0, 0], Greens(row));
        // Using one bitmap as source and target is refused, since a blur in place would read
        // pixels it has already overwritten.
        Assert.Throws<ArgumentException>(() => BlurHelper.OneDimensialBlur(row, row, radius: 1, horizontal: true));

        static IEnumerable<int> Greens(Bitmap picture) => picture.Pixels.Chunk(4).Select(pixel => (int)pixel[1]);
    }

    [Fact]
    public void A_pixel_beyond_the_edge_of_an_image_has_the_colour_of_the_pixel_at_that_edge()
    {
        // The red byte of each pixel is its index, y * 2 + x, so the number read back tells which
        // pixel was taken.
        var picture = new Bitmap(2, 3, [.. Enumerable.Range(0, 6).SelectMany(static i => (byte[])[(byte)i, 0, 0, 255])]);
        Assert.Equal([2, 2, 3, 3], new[] { -1, 0, 1, 2 }.Select(x => Red(BlurHelper.GetPixelWithXCheck(picture, x, 1))));
        Assert.Equal([1, 1, 3, 5, 5], new[] { -1, 0, 1, 2, 3 }.Select(y => Red(BlurHelper.GetPixelWithYCheck(picture, 1, y))));

        static int Red(Rgba color) => color.R;
    }
}

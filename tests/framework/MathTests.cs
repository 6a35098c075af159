namespace Tests;

public class MathTests
{
    [Theory]
    [InlineData(2.5, RoundingMode.Nearest, 2)]
    [InlineData(3.5, RoundingMode.Nearest, 4)]
    [InlineData(-2.5, RoundingMode.Floor, -3)]
    [InlineData(2.1, RoundingMode.Ceil, 3)]
    public void Rounding_follows_its_mode(double value, RoundingMode mode, int expected) =>
        Assert.Equal(expected, MathHelper.RoundToInt(value, mode));

    [Fact]
    public void Rounding_refuses_what_it_cannot_do()
    {
        Assert.Throws<OverflowException>(() => MathHelper.RoundToInt(3e9));
        Assert.Throws<ArgumentOutOfRangeException>("roundingMode", () => MathHelper.Round(1f, (RoundingMode)3));
    }

    [Theory]
    [InlineData(123456, 2, 120000)]
    [InlineData(-12500, 2, -13000)]
    [InlineData(25.5, 3, 26)]
    [InlineData(95, 1, 100)]
    [InlineData(9.5, 1, 9)]
    public void Leading_digits_stay(double value, int digits, double expected) =>
        Assert.Equal(expected, MathHelper.RoundToXLeadingDigits(value, digits, RoundingMode.Floor));

    [Theory]
    [InlineData(200, 300, 60, 300, true)]
    [InlineData(100, 300, 60, 60, true)]
    [InlineData(330, 300, 60, 330, false)]
    [InlineData(300, 300, 60, 300, true)]
    [InlineData(200, 60, 300, 200, false)]
    [InlineData(20, 60, 300, 60, true)]
    public void An_angle_range_may_lead_through_0(float angle, float min, float max, float limited, bool isOutside)
    {
        Assert.Equal(limited, MathHelper.LimitAngle(angle, min, max));
        Assert.Equal(isOutside, MathHelper.IsOutsideAngle(angle, min, max));
    }

    [Fact]
    public void The_filter_asks_each_element_once()
    {
        var (numbers, asked) = (Enumerable.Range(0, 7).ToList(), new List<int>());
        MathHelper.BatchListFilter(numbers, number =>
        {
            asked.Add(number);
            return number % 3 == 0;
        });
        Assert.Equal([0, 3, 6], numbers.Order());
        Assert.Equal(Enumerable.Range(0, 7), asked.Order());
    }

    [Fact]
    public void Colours_are_read_from_text()
    {
        Assert.Equal(new Color(1, 0, 0, 128 / 255f), ColorHelper.ConvertStringToColor("#Ff000080"));
        Assert.Equal(new Color(0, 1, 0), ColorHelper.ConvertStringToColor("00ff00"));
        Assert.Throws<FormatException>(() => ColorHelper.ConvertStringToColor("red!!!"));
    }

    [Fact]
    public void Generic_code_calculates_with_the_rules_of_its_type()
    {
        Assert.Equal((2, 2.5), (Operator.Divide(5, 2), Operator.Divide(5.0, 2)));
        Assert.False(Operator.Equals(0.1 + 0.2, 0.3));
        Assert.False(Operator.Equals(float.PositiveInfinity, float.PositiveInfinity));
    }

    [Fact]
    public void Each_pixel_of_a_blurred_picture_is_the_mean_of_its_neighbours()
    {
        var corner = new Picture(3, 3, new byte[36]);
        corner.Pixels[1] = 90;
        Assert.Equal([40, 20, 0, 20, 10, 0, 0, 0, 0], Greens(BlurHelper.Blur(corner, radius: 1, iterations: 1)));
        Assert.Equal([90, 0, 0, 0, 0, 0, 0, 0, 0], Greens(corner));

        static IEnumerable<int> Greens(Picture picture) => picture.Pixels.Chunk(4).Select(pixel => (int)pixel[1]);
    }
}

using System.Globalization;
using System.Text;
using Tests;

namespace Benchmarks;

/// <summary>
/// Weeks with the game, as different people live them. Prints their days, and draws them in a file: the way to the last car, and
/// below it the moves that found nothing to do.
/// </summary>
static class PlayerDays
{
    public const string Name = "players";

    const int LastCar = 60, MostDays = 150;
    const string Picture = "players.svg";

    static readonly (Habit Habit, int Days, string Color)[] Players =
    [
        (Habit.Guest, 30, "#2FA8FF"), (Habit.Regular, MostDays, "#3FB24A"), (Habit.RegularWithoutVideos, MostDays, "#FF8A1F"), (Habit.Fan, MostDays, "#9A5BFF"),
    ];

    public static void Show()
    {
        // Each has a game of its own, which belongs to its thread.
        List<Diary>[] lives = [.. Players.Select(_ => new List<Diary>())];
        Thread[] threads = [.. Players.Select((player, i) => new Thread(() => lives[i].AddRange(Live(player.Habit, player.Days))))];
        foreach (var thread in threads) thread.Start();
        foreach (var thread in threads) thread.Join();
        for (int i = 0; i < Players.Length; i++) Print(Players[i].Habit, lives[i]);
        File.WriteAllText(Picture, Draw(lives));
        Console.WriteLine($"{Environment.NewLine}{Path.GetFullPath(Picture)}");
    }

    static IEnumerable<Diary> Live(Habit habit, int days)
    {
        using var player = new EverydayPlayer(habit);
        for (int number = 1; number <= days; number++)
        {
            var day = player.LiveADay(number);
            yield return day;
            if (day.Car == LastCar) break;
        }
    }

    static void Print(Habit habit, IReadOnlyList<Diary> days)
    {
        Report.Title($"The {habit.Name}");
        Print($"  {"day",3} {"car",4} {"level",6} {"coins/s",9} {"bought",7} {"diamonds",9} {"idle",6} {"worst visit",12} {"on return",10}  spent on; what was new");
        foreach (var day in days)
        {
            Print($"""
                  {day.Day,3} {day.Car,4} {day.Level,6} {day.CoinsPerSecond,9:0.0e0} {day.CarsBought,7} {day.Earned,9:0} {day.Idle,6:0%} {day.IdlestVisit,12:0%} {day.OnReturn,10}  {day.Spent}; {day.Opened}
                """);
        }

        static void Print(FormattableString line) => Console.WriteLine(line.ToString(CultureInfo.InvariantCulture));
    }

    static string Draw(IReadOnlyList<IReadOnlyList<Diary>> lives)
    {
        const int left = 50, width = 900, top = 30, cars = 420, gap = 40, idle = 100;
        int days = lives.Max(life => life.Count);
        var svg = new StringBuilder();
        Add($"<svg xmlns='http://www.w3.org/2000/svg' width='{left + width + 30}' height='{top + cars + gap + idle + 40}' font-family='sans-serif' font-size='13'>");
        Add($"<rect width='100%' height='100%' fill='#FFFDF6'/>");
        for (int car = 0; car <= LastCar; car += 10) Line(Height(car), $"{car}");
        for (int share = 0; share <= 2; share++) Line(Idle(share / 2f), $"{50 * share} %");
        for (int day = 0; day <= days; day += 10) Add($"<text x='{Day(day)}' y='{top + cars + gap + idle + 22}' text-anchor='middle'>{day}</text>");
        for (int i = 0; i < lives.Count; i++)
        {
            var (habit, _, color) = Players[i];
            Curve(lives[i].Select(day => (day.Day, Height(day.Car))), 3);
            Curve(lives[i].Select(day => (day.Day, Idle(day.IdlestVisit))), 1.5f);
            Add($"<text x='{left + 12}' y='{top + 20 * (i + 1)}' fill='{color}' font-weight='bold'>{habit.Name}</text>");

            void Curve(IEnumerable<(int Day, double Y)> points, float stroke) => Add(
                $"<polyline fill='none' stroke='{color}' stroke-width='{stroke}' points='{string.Join(' ', points.Select(point => FormattableString.Invariant($"{Day(point.Day)},{point.Y:0.0}")))}'/>");
        }
        Add($"</svg>");
        return svg.ToString();

        double Day(double day) => Math.Round(left + width * day / days, 1);

        static double Height(double car) => top + cars * (1 - car / LastCar);

        static double Idle(double share) => top + cars + gap + idle * (1 - share);

        void Line(double y, string text) => Add(
            $"<line x1='{left}' x2='{left + width}' y1='{y}' y2='{y}' stroke='#D8D2E4'/><text x='{left - 8}' y='{y + 4}' text-anchor='end'>{text}</text>");

        void Add(FormattableString line) => svg.AppendLine(line.ToString(CultureInfo.InvariantCulture));
    }
}

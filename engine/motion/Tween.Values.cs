using System.Numerics;

namespace Engine;

public abstract partial class Tween
{
    public static Tween To(Func<float> get, Action<float> set, float end, float seconds) =>
        new ValueTween<float>(get, set, end, seconds, static (a, b, p) => a + (b - a) * p).Play();

    public static Tween To(Func<Vector2> get, Action<Vector2> set, Vector2 end, float seconds) =>
        new ValueTween<Vector2>(get, set, end, seconds, static (a, b, p) => a + (b - a) * p).Play();

    public static Tween To(Func<Vector3> get, Action<Vector3> set, Vector3 end, float seconds) =>
        new ValueTween<Vector3>(get, set, end, seconds, static (a, b, p) => a + (b - a) * p).Play();

    public static Tween To(Func<Color> get, Action<Color> set, Color end, float seconds) =>
        new ValueTween<Color>(get, set, end, seconds, Color.Lerp).Play();

    /// <summary>Changes a rotation to the given one, in the shorter direction.</summary>
    public static Tween To(Func<Quaternion> get, Action<Quaternion> set, Quaternion end, float seconds) =>
        new ValueTween<Quaternion>(get, set, end, seconds, Quaternion.Slerp).Play();

    /// <summary>Lets a value swing around its start value. The swings get smaller until the value is the start value again.</summary>
    /// <param name="get">Returns the start value.</param>
    /// <param name="direction">The direction and approximate distance of the first swing.</param>
    /// <param name="seconds">The duration of the whole movement.</param>
    /// <param name="vibrato">How often the value passes the start value during the movement.</param>
    /// <param name="elasticity">How far the value swings to the opposite side, from 0 (not at all) to 1 (as far as forward).</param>
    public static Tween Punch(
        Func<Vector3> get, Action<Vector3> set, Vector3 direction, float seconds, int vibrato = 10, float elasticity = 1)
    {
        Vector3 rest = default;
        return To(Begin, Swing, 1, seconds).WithEase(Eases.Linear);

        float Begin()
        {
            rest = get();
            return 0;
        }

        void Swing(float t)
        {
            float wave = MathF.Sin(MathF.PI * (vibrato + 1) * t) * (1 - t);
            set(rest + direction * (wave < 0 ? wave * elasticity : wave));
        }
    }

    sealed class ValueTween<T> : Tween
    {
        readonly Func<T> _get;
        readonly Action<T> _set;
        readonly Func<T, T, float, T> _mix;
        readonly T _end;
        T _start = default!;

        public ValueTween(Func<T> get, Action<T> set, T end, float seconds, Func<T, T, float, T> mix) =>
            (_get, _set, _end, Length, _mix) = (get, set, end, seconds, mix);

        private protected override void Begin() => _start = _get();

        private protected override void Show(double time, bool callbacks) =>
            _set(time == Length ? _end : _mix(_start, _end, (float)(time / Length)));

        private protected override void RestoreStart() => _set(_start);
    }
}

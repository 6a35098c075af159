using System.Globalization;

namespace Framework;

/// <summary>A number that can be changed with a slider or typed into a field.</summary>
public sealed class SliderWithInputField : Component
{
    bool _ignoreValueChanges;

    public required Slider Slider { get; init; }
    public required InputField InputField { get; init; }

    public float Value => Slider.Value;

    /// <summary>Dispatched when the player has changed the value.</summary>
    public Signal<float> OnValueChanged { get; } = new();

    protected override void OnCreated()
    {
        Show(Value);
        InputField.Changed += OnTyped;
        InputField.Ended += () => Show(Value);
        Slider.Changed += value =>
        {
            Show(value);
            OnValueChanged.Dispatch(value);
        };
    }

    public void SetValue(float value)
    {
        Slider.Value = value;
        Show(Value);
    }

    /// <summary>
    /// Applies a number while the player types it. The typed text is not corrected yet, because an unfinished number can be outside of the
    /// slider's range.
    /// </summary>
    void OnTyped(string text)
    {
        if (_ignoreValueChanges || !float.TryParse(text, NumberStyles.Float, CultureInfo.CurrentCulture, out float typed)) return;
        if (!float.IsFinite(typed)) return;
        Slider.Value = typed;
        OnValueChanged.Dispatch(Value);
    }

    void Show(float value)
    {
        _ignoreValueChanges = true;
        InputField.Text = value.ToString("0.000", CultureInfo.CurrentCulture);
        _ignoreValueChanges = false;
    }
}

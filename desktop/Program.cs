using Engine;

using var window = new GameWindow("Unitor");
window.Play(new Run());

global using Engine;
global using Framework.Core;
global using Framework.Core.Events;
global using Framework.Core.Root;
global using Framework.Core.Signals;
global using Framework.View;

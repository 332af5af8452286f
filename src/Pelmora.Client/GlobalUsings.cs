global using System.Collections;
global using System.Numerics;
global using Pelmora.Engine;
global using static Pelmora.Client.Shorthand;
